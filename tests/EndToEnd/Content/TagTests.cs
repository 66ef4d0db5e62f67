/*
 * Turns the tag words of content files into numbers and checks that a shop, the fitting room and
 * the code agree on them. Pack sends a text through TagWords, which works from the content folder.
 * One test parses the packed fitting room and questions its controller, the other expects an
 * unknown word to be refused.
 */
using System.Text;
using ContentPacker;
using Engine;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Shops;

namespace EndToEnd.Content;

public sealed class TagTests : IDisposable
{
    private const string FittingRoom = "templates/Avatars/wardrobe/fitting_room.json";

    private readonly Runtime runtime = Repository.StartRuntime();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_tag_has_the_same_number_in_a_shop_in_the_fitting_room_and_in_code()
    {
        var poses = Template.Parse(Pack(FittingRoom, File.ReadAllText(Path.Combine(Repository.ContentFolder, FittingRoom))), FittingRoom).Root.Get<ShopAvatarAnimationSwitchController>()!;
        var jackets = Pack("config/shop.json", """{ "TagIds": ["garment", "jacket"] }""");

        Assert.Equal($$"""{ "TagIds": ["{{ItemTags.Garment}}", "{{ItemTags.Jacket}}"] }""", jackets);
        // The controller comes from the packed template and the category from ItemTags, so the
        // jackets are found only if both hold the same numbers.
        Assert.Equal(ShopTagId.Jackets, poses.GetShopTagId(new Category { Settings = new TagProviderSettings { TagIds = [ItemTags.Garment, ItemTags.Jacket] } }));
    }

    [Fact]
    public void A_tag_that_nobody_knows_stops_the_packer_and_names_its_line()
    {
        var problem = Assert.Throws<ContentException>(() => Pack("config/shop.json", "{\n  \"TagIds\": [\"jakcet\"]\n}"));

        Assert.Equal(("config/shop.json", 2), (problem.File, problem.Line));
        Assert.StartsWith("There is no tag \"jakcet\". seed/tags.json has girl, boy, ", problem.Message, StringComparison.Ordinal);
    }

    private static string Pack(string path, string text) =>
        Encoding.UTF8.GetString(new TagWords(Repository.ContentFolder).Resolve(new ContentFile(path, Encoding.UTF8.GetBytes(text))).Bytes);
}
