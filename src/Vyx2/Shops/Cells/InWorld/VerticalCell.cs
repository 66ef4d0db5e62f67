/*
 * Keeps the ids of one layout in one place, since VerticalShopOwnedItemRenderer and
 * VerticalShopUnownedItemRenderer both load it and each hides what it does not need.
 */
namespace Vyx2.Shops;

/// <summary>The layout ids that all tall cells share, whether their item is owned or for sale.</summary>
internal static class VerticalCell
{
    public const string ResourceId = "vertical_item_renderer";
    public const string ButtonId = "624884fd-6991-443a-842b-d1df2ce96d1c";
    public const string SmallSnapshotId = "63606e79-f693-4ea8-8b59-b39544102676";
    /// <summary>
    /// Owned cells show only this picture; cells on sale switch between it and the small one.
    /// </summary>
    public const string BigSnapshotId = "6605ed9b-9672-42a1-b5e4-5f37a2cd743d";
    public const string CurrencyContainerId = "cbc38018-700c-43a3-b649-a475265ff3c9";

    /// <summary>
    /// SelectedBorder is left out and so falls back to GenericShopCell.OutlineSelected.
    /// </summary>
    public static readonly InWorldCell.Ids Ids = new(
        Content: "cf038477-a2d4-471f-b3e1-a4ace291e0bb",
        InUseBorder: "d1c1b97c-207d-4dff-8e89-1e7f945dfc82",
        Name: "681d78a6-d494-420e-823a-e38399549113",
        Spinner: "296a34b3-47d9-42f2-9c73-ed66a5c2eb35",
        TagContainer: "bcc8fe08-c8c4-49ed-96c1-ce5d49de6561");
}
