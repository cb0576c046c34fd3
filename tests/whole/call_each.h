/*
 * Calls functions with made-up arguments and checks that no exception leaves them. callEach takes
 * the functions as template arguments and hands each to callWithUnknowns, which calls it three
 * times, once for each kind of unknown value. callUnknown reads the parameter types from the
 * signature, so a caller lists names and never arguments. For each parameter an UnknownArgument
 * holds the value made by unknown and converts itself to the type that the function wants.
 */
#pragma once

#include "host/core/world.h"

#include <doctest/doctest.h>
#include <source_location>

// Makes the unknown value of type T; kind picks one of three and must be below 3, the length of
// both arrays. Types that are neither numbers nor built from a text give the same empty object for
// each kind.
template <class T> T unknown(std::size_t kind) {
    // The cast to T can change these. A bool gets false, true and true, an unsigned type gets its
    // largest value for -1, and an 8-bit unsigned type gets 63 for 999999.
    constexpr int ids[] = {0, -1, 999999};
    // The last name mixes separators, an open bracket and a placeholder, so code that splits or
    // formats its argument meets an unfinished piece of markup.
    constexpr const char* names[] = {"", "no/such", "no/such|[name:%s,"};
    // Numbers have to be sorted out first: a bool can also be constructed from a pointer, so the
    // next branch would accept it and make it true for each name.
    if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>)
        return static_cast<T>(ids[kind]);
    else if constexpr (std::is_constructible_v<T, const char*>)
        return T(names[kind]);
    else
        return T{}; // a node, a creature or a record
}

// Holds one argument for the length of a call. It is created as a temporary in the call expression
// and lives until that expression ends, so references and pointers to its value are valid during
// the call but must not be kept by the function.
template <class T> struct UnknownArgument {
    // The plain type without reference, const and pointer, because a parameter such as const T& or
    // T* needs a real object to refer to.
    std::remove_pointer_t<std::remove_cvref_t<T>> value;

    explicit UnknownArgument(std::size_t kind) : value(unknown<decltype(value)>(kind)) {}
    // T is the parameter's exact type. A pointer gets the address of the member, so it is never
    // null here; a reference is bound to the member, and a plain value is made from it.
    operator T() {
        if constexpr (std::is_pointer_v<T>)
            return &value;
        else
            return static_cast<T>(value);
    }
};

// The compiler finds Args from the function's type, so a changed signature needs no change here.
// All arguments of a call are of the same kind: with kind 1 each number is -1 and each text is
// "no/such". The result is dropped.
template <class Result, class... Args> void callUnknown(Result (*function)(Args...), std::size_t kind) {
    function(UnknownArgument<Args>(kind)...);
}
// The same for a callable constant, whose signature is read from its call operator. That operator
// must be const, and it can be neither overloaded nor a template, since its address has to name a
// single function.
template <class T, class Result, class... Args>
void callUnknown(const T& object, Result (T::*function)(Args...) const, std::size_t kind) {
    (object.*function)(UnknownArgument<Args>(kind)...);
}

// The parameter is a reference so that it can name a function as well as a constant object with
// static storage. An overloaded function can't be passed by its bare name, and a template needs
// its arguments, as in get_prop_size<Key>.
template <auto& function> void callWithUnknowns() {
    // current() is evaluated in this body, so the text belongs to this instantiation. The standard
    // leaves its wording to the compiler; where it includes the template argument, a failure names
    // the function that threw.
    const std::string name = std::source_location::current().function_name();
    // The limit is the length of the arrays in unknown, so a further id or name needs a change in
    // both places. CHECK goes on after a failure, so one kind that throws doesn't hide the others.
    for (std::size_t kind = 0; kind < 3; ++kind) {
        // The type of function is a reference here, and a reference is never a class, so it must
        // be stripped before the question. The branch must be chosen at compile time, because a
        // plain function has no call operator whose address could be taken.
        if constexpr (std::is_class_v<std::remove_cvref_t<decltype(function)>>)
            CHECK_NOTHROW_MESSAGE(
                callUnknown(function, &std::remove_cvref_t<decltype(function)>::operator(), kind), name);
        else
            CHECK_NOTHROW_MESSAGE(callUnknown(function, kind), name);
    }
}

// Calls functions, and callable constants, with ids and names that don't exist:
// `callEach<g_get_boss_head_icon, getMainPanelCheckItem>()`.
template <auto&... functions> void callEach() { (callWithUnknowns<functions>(), ...); }
