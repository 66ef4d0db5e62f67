/*
 * Checks the avatar model and its stored forms. One group of tests drives the model directly:
 * wearing, undo, clearing and activation. Another writes a model as raw bytes or as versioned JSON
 * and reads it back, or feeds in damaged and old data. The helpers at the end build items, shop
 * relations and stored records, and AvatarSetup.Initialize runs before each test.
 */
using System.Globalization;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Creations;
using Zephra.Shops;

namespace Vyx2.Tests.Avatars;

public sealed class AvatarModelTests : IDisposable
{
    /// <summary>
    /// The spaces matter: the damaged-record test replaces pieces of this text, spaces included,
    /// before Bytes strips them.
    /// </summary>
    private const string Hat = "01000000 00 01000000 00000000 01000000 0137 00 03686174 01000000 0000803F 00000000 00000000 0000803F 01000000 086865616477656172 00000000 00 00";

    private readonly Runtime runtime = new();
    private readonly VyxAvatarModel model = new();

    public AvatarModelTests() => AvatarSetup.Initialize();

    private string Worn => string.Join(' ', model.GetItems().Select(item => item.ItemId));

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_dress_takes_top_and_trousers_off_and_one_undo_brings_them_back_before_it_goes()
    {
        model.AddItems([Item("tee", "top"), Item("jeans", "bottom"), Item("boots", "shoe")]);
        // The dress claims both types, so it pushes out tee and jeans, while boots has a type of
        // its own and stays.
        model.AddItem(Item("dress", "top", "bottom"));
        Assert.Equal("boots dress", Worn);
        var told = new List<string>();
        // Subscribed after the dress is on, so the list holds just what Undo does.
        model.ItemAdded += (_, item) => told.Add("+" + item.ItemId);
        model.ItemRemoved += (_, item) => told.Add("-" + item.ItemId);

        model.Undo();

        Assert.Equal(["+tee", "+jeans", "-dress"], told);
        // One undo used up the history, so the first AddItems left no step of its own to take
        // back.
        Assert.False(model.CanUndo());
    }

    [Fact]
    public void Clearing_is_undone_item_by_item_and_nails_without_a_colour_have_that_of_the_skin()
    {
        model.AddItems([Item("tee", "top"), Item("jeans", "bottom")]);
        model.AddItem(new SimpleVyxAvatarSkinColorItem { SkinColor = Color.Blue });
        // No nail colour was set, so the model answers with the skin's.
        Assert.Equal(Color.Blue, model.NailColor);

        model.Clear();
        // Each call brings back one garment, so two are needed for tee and jeans. The blue skin is
        // not back after them.
        model.Undo();
        model.Undo();

        Assert.Equal(("tee jeans", AvatarContentConstants.SkinColorDefault), (Worn, model.SkinColor));
    }

    [Fact]
    public void Only_the_active_model_marks_its_items_and_knows_them_by_their_inventory_id()
    {
        var tee = Item("tee", "top");
        tee.InventoryId = "7";
        model.AddItem(tee);
        // This item carries an inventory id and no item id. An inactive model does not match on
        // that, so tee stays on.
        model.RemoveItem(new SimpleVyxAvatarItemModel { InventoryId = "7" });
        Assert.Equal(("tee", false), (Worn, tee.IsUsed));

        model.Activate();
        Selection.Item = tee;
        Assert.True(tee.IsUsed);
        model.RemoveItem(new SimpleVyxAvatarItemModel { InventoryId = "7" });

        // Once the model is active, the same request finds tee, and taking it off also clears its
        // mark and the selection.
        Assert.Equal(("", false, null), (Worn, tee.IsUsed, Selection.Item));
    }

    [Fact]
    public void The_raw_form_is_written_byte_for_byte_whatever_the_gender_says()
    {
        model.Gender = "Neither";
        model.AddItem(new SimpleVyxAvatarItemModel { ItemId = "7", Asset = "hat", Colors = [Color.Red], Types = ["headwear"] });

        Assert.Equal(Bytes(Hat), AvatarModelHelper.SerializeModelRaw(model));
        // Two more zero bytes after the record do not stop it from being read.
        Assert.Equal("hat", AvatarModelHelper.ParseRaw(Bytes(Hat + "0000")).GetItems().Single().Asset);
    }

    /// <summary>
    /// Each row swaps one piece of the good record for a bad one. If a pattern no longer occurred
    /// in Hat, the record would stay intact and be read without an exception, so the row would fail
    /// and not pass unnoticed.
    /// </summary>
    [Theory]
    [InlineData("01000000 00 01000000", "02000000 00 01000000")]
    [InlineData("01000000 00 01000000", "01000000 00 FFFFFFFF")]
    [InlineData("01000000 00 01000000", "01000000 00 FFFFFF7F")]
    [InlineData("00000000 01000000 0137", "09000000 01000000 0137")]
    [InlineData("0137", "FFFFFFFF0737")]
    [InlineData("0000803F 00000000", "0000C07F 00000000")]
    public void A_damaged_record_is_refused(string good, string bad) =>
        Assert.Throws<InvalidDataException>(() => AvatarModelHelper.ParseRaw(Bytes(Hat.Replace(good, bad, StringComparison.Ordinal))));

    [Fact]
    public void A_garment_of_many_colours_types_and_tags_is_still_worn()
    {
        // The texts 0 to 199 serve as types and as tags, so a lost, doubled or reordered entry
        // shows in the comparison.
        string[] many = [.. Enumerable.Range(0, 200).Select(number => $"{number}")];
        model.AddItem(new SimpleVyxAvatarItemModel { Asset = "quilt", Colors = [.. Enumerable.Repeat(Color.Red, 200)], Types = many, TagIds = many });

        var read = (SimpleVyxAvatarItemModel)AvatarModelHelper.ParseRaw(AvatarModelHelper.SerializeModelRaw(model)).GetItems().Single();

        Assert.Equal(200, read.Colors.Count);
        Assert.Equal([many, many], [read.Types, read.TagIds]);
    }

    [Fact]
    public void Who_wears_more_than_anyone_can_is_refused_in_both_forms()
    {
        // Every item needs a type of its own. Items sharing one would replace each other, as the
        // dress does with the tee, and the model would never hold 201.
        model.AddItems(Enumerable.Range(0, 201).Select(number => Item("hat", $"type {number}")));

        // Writing happens inside the checked call too, so the test does not say whether the writer
        // or the reader refuses.
        Assert.Throws<InvalidDataException>(() => AvatarModelHelper.ParseRaw(AvatarModelHelper.SerializeModelRaw(model)));
        Assert.Throws<InvalidDataException>(() => Old(3, AvatarModelHelper.SerializeModel(model)));
    }

    [Fact]
    public void Items_of_the_inventory_are_stored_with_their_measures_in_both_forms()
    {
        // The cast relies on the factory choosing the relation class by the Eyes tag.
        var eyes = (VyxAvatarEyesItemRelation)Relation("eyes", "eyes", ItemTags.Eyes);
        eyes.InventoryRelation = new InventoryRelation { Id = "3", AdditionalData = new() { GameData = new VYXInventoryData { Spacing = 1.5f } } };
        eyes.Colors = [Color.Green];
        model.AddItem(eyes);
        // Relation gives each item the colour blue, which is where the expected skin colour comes
        // from.
        model.AddItem((IVyxAvatarItemModel)Relation("skin", "SkinColor", ItemTags.Skin));

        foreach (var read in new[] { AvatarModelHelper.ParseRaw(AvatarModelHelper.SerializeModelRaw(model)), Old(3, AvatarModelHelper.SerializeModel(model))! })
        {
            // Single holds because the skin is kept as a colour and is not among the items. The
            // eyes come back as a plain stored item, with id and spacing taken from the inventory
            // relation.
            var stored = Assert.IsType<SimpleVyxAvatarEyesItem>(read.GetItems().Single());
            Assert.Equal(("3", 1.5f, Color.Green, Color.Blue), (stored.InventoryId, stored.Spacing, stored.Colors.Single(), read.SkinColor));
        }
    }

    [Fact]
    public void The_oldest_form_is_converted_and_an_unknown_one_refused()
    {
        // Three items cover three cases: a skin entry that becomes the skin colour, a nose whose
        // Size property makes it a sizable item, and an entry with the graphics key "null" that is
        // dropped. One item remains.
        const string json = """
            { "ParseType": "SkeletalAvatarModel", "gender": "Boy", "TempItems": [
              { "ObjectId": "1", "Types": ["SkinColor"], "Colors": [{ "r": 0, "g": 0, "b": 1, "a": 1 }] },
              { "ObjectId": "2", "GraphicsKey": "nose", "Types": ["nose"], "serializedProperties": [{ "Key": "Size", "Value": 0.5 }] },
              { "ObjectId": "3", "GraphicsKey": "null", "Types": ["top"] }] }
            """;

        var read = Old(2, json)!;

        Assert.Equal(("Boy", Color.Blue, 0.5f), (read.Gender, read.SkinColor, Assert.IsType<SimpleVyxAvatarSizableItem>(read.GetItems().Single()).Size));
        // The same text under version 4 is refused, so the version number decides and not the
        // content.
        Assert.Throws<InvalidDataException>(() => Old(4, json));
    }

    [Fact]
    public void Numbers_are_read_alike_in_every_language()
    {
        var before = CultureInfo.CurrentCulture;
        // An invariant culture with comma and point exchanged, under which 0.5 would be misread if
        // the current culture were used.
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = "." } };
        var read = AvatarContentHelper.GetFloats(new Dictionary<string, object?> { ["a"] = new Dictionary<string, object?> { ["b"] = "0.5,,x" } }, "a", "b", 1f);
        // Put back before the assertion, so a failed comparison does not leave the changed culture
        // on the thread.
        CultureInfo.CurrentCulture = before;

        // The text splits at its commas into 0.5, an empty part and x. The last two are no numbers
        // and take the default of 1.
        Assert.Equal([0.5f, 1f, 1f], read);
    }

    [Fact]
    public void A_random_outfit_ends_with_whatever_little_the_shop_has()
    {
        IItemRelation[] shop = [Relation("713", "SkinColor", ItemTags.Skin), Relation("cap", "headwear"), Relation("bow", "headaccessory")];
        model.AddItem(Item("tee", "top"));

        new RandomOutfits(shop, ItemTags.Girl).Dress(model);

        // The anchors allow exactly one id, so the tee is gone and cap and bow are not worn
        // together.
        Assert.Matches("^(cap|bow)$", Worn);
        Assert.Null(model.SkinColorItem);
    }

    private static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", "", StringComparison.Ordinal));

    private static SimpleVyxAvatarItemModel Item(string id, params string[] types) => new() { ItemId = id, Types = types };

    private static IVyxAvatarItemModel ForSale(string id, string[] types) => (IVyxAvatarItemModel)new VYXManagedContentFactory().CreateItemRelation(
        new ItemDescription { Id = id, Tags = [new ItemTag(ItemTags.Garment)], AdditionalData = new ItemAdditionalData { GameData = new VYXGameData { Types = [.. types] } } },
        new ItemListing(),
        inventoryRelation: null);

    /// <summary>
    /// Wraps the text as stored content, a versioned UGCData turned into BSON, because
    /// ParseFromPgcData picks its reader from there.
    /// </summary>
    private static VyxAvatarModel? Old(int version, string json) =>
        AvatarModelHelper.ParseFromPgcData(new PgcData { Content = new UGCData { Version = version, Content = json }.ToBson() });

    /// <summary>
    /// Adds the Garment and Girl tags to those given, so the relations also suit the outfit test,
    /// which asks for Girl.
    /// </summary>
    private static IItemRelation Relation(string id, string type, params string[] tags) => new VYXManagedContentFactory().CreateItemRelation(
        new ItemDescription
        {
            Id = id,
            Tags = [.. tags.Concat([ItemTags.Garment, ItemTags.Girl]).Select(tag => new ItemTag(tag))],
            AdditionalData = new ItemAdditionalData { GameData = new VYXGameData { Types = [type], Colors = [Color.Blue] } },
        },
        itemListing: null,
        inventoryRelation: null);
}
