#include "engine/widget.h"

void Panel::draw(Canvas&) const {}
void Image::draw(Canvas&) const {}
void Label::draw(Canvas&) const {}
void DigitLabel::draw(Canvas&) const {}
void RichText::draw(Canvas&) const {}
void Button::draw(Canvas&) const {}
void ProgressBar::draw(Canvas&) const {}
void CheckBox::draw(Canvas&) const {}
void TextField::draw(Canvas&) const {}
void Sprite::draw(Canvas&) const {}
