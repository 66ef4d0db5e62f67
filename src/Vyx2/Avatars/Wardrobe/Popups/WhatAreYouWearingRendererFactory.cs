/*
 * Gives UnownedItemsSelectorRenderer for each model, even null, in the worn-items list.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class WhatAreYouWearingRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => typeof(UnownedItemsSelectorRenderer);
}
