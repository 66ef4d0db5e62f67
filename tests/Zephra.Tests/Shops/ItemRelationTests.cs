/*
 * Checks which colours a ZephraItemRelation reports and how they travel into purchase data. Both
 * tests start from one hat whose item has red and blue as default colours, then exchange its
 * inventory relation or its listing and read the outcome. xUnit builds a new instance of the class
 * for each test, so what one does to the hat is not seen by the other.
 */
using Newtonsoft.Json;
using Zephra.Shops;

namespace Zephra.Tests;

public sealed class ItemRelationTests
{
    private static readonly Color Red = new(1f, 0f, 0f);
    private static readonly Color Blue = new(0f, 0f, 1f);

    private readonly ZephraItemRelation hat = new(new ItemDescription
    {
        AdditionalData = new ItemAdditionalData { ZephraData = new ItemZephraData { Snapshot = "hat.png", DefaultColors = [Red, Blue] } },
    });

    [Fact]
    public void A_players_copy_has_its_own_colours_or_those_of_the_item()
    {
        var changes = 0;
        hat.ColorsChanged += content => changes += content == hat ? 1 : 0;
        Assert.Equal([Red, Blue], hat.Colors);

        hat.InventoryRelation = Owned([Blue]);
        Assert.Equal([Blue], hat.Colors);
        hat.Colors = [Red];
        // Red was set on the hat alone, so the clone falls back to the blue of the inventory
        // relation.
        Assert.Equal([Blue], ((ZephraItemRelation)hat.Clone()).Colors);
        hat.InventoryRelation = Owned(null);
        Assert.Equal([Red, Blue], hat.Colors);
        // The three are the relation with blue, the red set by hand and the relation without
        // colours.
        Assert.Equal(3, changes);

        // Neither assignment alters the colours in effect, which stay red and blue, so no event is
        // due.
        hat.InventoryRelation = new InventoryRelation();
        hat.InventoryRelation = null;
        Assert.Equal(3, changes);
    }

    [Fact]
    public void A_purchase_takes_the_colours_with_it()
    {
        hat.Listing = new ItemListing { Id = "4", ShopId = "hats" };

        Assert.Equal(
            """{"id":"4","shop":"hats","additionalData":{"ZephraData":{"Colors":"#FF0000FF,#0000FFFF"}}}""",
            JsonConvert.SerializeObject(hat.GenerateItemPurchaseData()));
        Assert.Empty(new ZephraItemRelation(new ItemDescription()).GenerateInventoryData());
        Assert.Throws<InvalidOperationException>(() => hat.Listing = new ItemListing());
    }

    private static InventoryRelation Owned(IReadOnlyList<Color>? colors) =>
        new() { AdditionalData = new InventoryAdditionalData { ZephraData = new InventoryZephraData { Colors = colors } } };
}
