/*
 * Reads items, inventory entries and a server page from JSON and checks which type they become and
 * how much of damaged data survives. The constructor installs the content factory and the tag
 * service before anything is read, and Read takes a template through that factory as the tests'
 * way to an item. The last test follows the selection, which the items share: selecting one
 * deselects the other.
 */
using Newtonsoft.Json;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Tests.Net;

namespace Vyx2.Tests.Shops;

public sealed class ItemModelTests : FlowFixture
{
    private readonly VYXManagedContentFactory factory = new();

    public ItemModelTests()
    {
        // The factory sits in a static container, so deserialised entries can be built by the same
        // instance that Read uses.
        ManagedContentFactoryContainer.Factory = factory;
        Services.Instance.Add(new ManagedTagService(), typeof(IManagedTagService));
    }

    [Theory]
    [InlineData("63 62", typeof(MoodItemRelation))]
    [InlineData("63 153", typeof(VyxAvatarItemRelation))]
    [InlineData("585 606", typeof(WidgetTextItemRelation))]
    [InlineData("151 152", typeof(BackgroundItemRelation))]
    [InlineData("54", typeof(VYXItemRelation))]
    public void The_first_rule_that_fits_decides_the_kind_also_of_a_copy(string tags, Type kind) =>
        Assert.All([Read(tags), Read(tags).Clone()], item => Assert.IsType(kind, item));

    [Fact]
    public void Game_data_counts_only_in_the_form_that_the_catalogue_writes()
    {
        // The string "True" counts as true but the JSON boolean does not, and of "Gradient,Quad"
        // the first part becomes the type.
        var background = (BackgroundItemRelation)Read("152", """{ "Type": "Gradient,Quad", "GradientType": "Diagonal", "Tiled": "True", "Vector": true }""");

        Assert.Equal(("Gradient", GradientType.Diagonal, true, false), (background.Type, background.GradientType, background.Tiled, background.Vector));
        // An empty or unreadable part becomes white instead of being dropped, so the later colours
        // keep their positions.
        Assert.Equal([Color.Red, Color.White, Color.White], ColorHelper.ColorsFromString("#FF0000FF,,zz"));
    }

    [Fact]
    public void A_damaged_entry_of_an_inventory_costs_only_itself()
    {
        var entries = JsonConvert.DeserializeObject<InventoryRelation?[]>("""
            [
              { "id": "a", "count": "5", "extra": { "id": "x" }, "additionalData": { "GameData": { "Size": 1, "Angle": "x" } } },
              { "id": "b", "additionalData": { "ZephraData": [{}] }, "count": 1 },
              { "Id": "c", "count": 5 }
            ]
            """)!;

        // Damage is contained at the smallest level: a count written as a string falls to 0, while
        // an array in place of ZephraData costs the whole entry b. Property names are matched by
        // case, so "Id" leaves the third entry without an id.
        Assert.Equal([("a", 0u), (null, null), (null, 5u)], entries.Select(entry => (entry?.Id, entry?.Count)));
        Assert.Null(entries[1]);
        var adjusted = (VYXInventoryData)entries[0]!.AdditionalData!.GameData!;
        // Size is kept although Angle beside it cannot be read; Angle then takes 0.5.
        Assert.Equal((1f, null, 0.5f), (adjusted.Size, adjusted.Spacing, adjusted.Angle));
    }

    [Fact]
    public async Task An_entry_that_is_nested_without_end_costs_no_other()
    {
        Environments.Discover("profileinventory");
        // 5,000 levels are far beyond the depth a JSON reader commonly accepts, and the nesting
        // stands both in a known field and in an unknown one.
        var nested = new string('[', 5_000) + new string(']', 5_000);
        Servers.Answer(200, $$"""[{ "id": "a", "additionalData": { "GameData": { "Size": {{nested}} }, "More": {{nested}} } }, { "id": "b" }]""");

        var page = await new GetAllInventoryItemsRequest("game", "player", tagIds: null, page: 1, pageSize: 100).TrySend(default);

        Assert.Equal((2, "b"), (page!.SentCount, page.Entries[^1].Id));
    }

    [Fact]
    public void A_new_selection_tells_the_former_item_first()
    {
        var (a, b) = (Read("1"), Read("2"));
        List<string> told = [];
        a.SelectedChanged += item => told.Add($"a {item.IsSelected}");
        b.SelectedChanged += item => told.Add($"b {item.IsSelected}");
        a.Select();

        b.Select();
        b.Select();
        a.Deselect();

        // Selecting b twice and deselecting a, which has already lost the selection, must raise
        // nothing more.
        Assert.Equal(["a True", "a False", "b True"], told);
    }

    private VYXItemRelation Read(string tags, string gameData = "{}")
    {
        var list = string.Join(',', tags.Split(' ').Select(id => $$"""{ "id": "{{id}}" }"""));
        var template = JsonConvert.DeserializeObject<ItemTemplate>($$"""{ "id": "thing", "tags": [{{list}}], "additionalData": { "GameData": {{gameData}} } }""")!;
        return (VYXItemRelation)factory.CreateItemRelation(new ItemDescription(template), null, null);
    }
}
