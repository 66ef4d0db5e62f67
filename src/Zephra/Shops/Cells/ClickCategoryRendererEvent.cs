/*
 * Published by ShopCategoryRenderer after a tab's click action has run.
 */
namespace Zephra.Shops;

public sealed class ClickCategoryRendererEvent(ShopCategoryModel model) : EventBase
{
    public ShopCategoryModel Model { get; } = model;
}
