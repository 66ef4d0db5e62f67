/*
 * Tells apart the popups that the opening and closing events concern.
 */
namespace Vyx2.Avatars;

public enum WardrobePopupType
{
    ColorPicker = 0,
    BuyOrRemove = 1,
    FavoritesBasket = 2,
    WhatAreYouWearing = 3,
    FacePartsAdjuster = 4,
}
