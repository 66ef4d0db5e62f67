/*
 * Sorts the shop's items for one gender once, at construction, and can then dress any number of
 * avatars from them. Dress empties the model, adds a random item for each wanted category and ends
 * with two or three accessory draws, of which at most one gives a head item. Each choice goes
 * through Draw, which returns null when no item is allowed.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Creates random outfits from a shop's items for one gender.</summary>
public sealed class RandomOutfits(IReadOnlyList<IItemRelation> shopItems, string genderTagId)
{
    private const float ExtraAccessoryChance = 0.2f;
    private const float ComplexionChance = 0.75f;

    private static readonly string[] ExcludedSkinIds = ["713", "726"];
    private static readonly string[] HeadTypes = [AvatarContentConstants.TypeHeadWear, AvatarContentConstants.TypeHeadAccessory];

    private readonly Dictionary<ItemType, List<IItemRelation>> categories = ShoppingDataHandler.CategorizeShoppingData(shopItems, genderTagId);
    private readonly List<IItemRelation> accessories = ShoppingDataHandler.GetAll(shopItems, genderTagId, ShoppingDataHandler.GetAccessoryEnums());

    public bool IsEmpty => categories.Count == 0;

    public void Dress(VyxAvatarModel model)
    {
        model.Clear();

        // Trousers must come first, so that a dress can replace them. Otherwise they would replace the dress.
        AddItem(model, ItemType.Bottom);
        // IsWanted leaves out Bottom, so it is not drawn again here. It runs once per category, so
        // the chance for Complexion is taken anew for each outfit.
        foreach (var category in categories.Keys.Where(IsWanted))
            AddItem(model, category);

        var hasHeadItem = false;
        for (var left = Happens(ExtraAccessoryChance) ? 3 : 2; left > 0; left--)
        {
            // After the first accessory for the head, the filter rejects others of either head
            // type, so a hat and a head accessory are not combined.
            var accessory = Draw(accessories, item => !hasHeadItem || !item.HasAnyType(HeadTypes));
            hasHeadItem |= accessory?.HasAnyType(HeadTypes) == true;
            model.AddItem(accessory);
        }
    }

    private static bool IsWanted(ItemType category) => category switch
    {
        ItemType.Hair or ItemType.Shoe or ItemType.Top or ItemType.SkinColor => true,
        ItemType.Eyes or ItemType.Nose or ItemType.Mouth or ItemType.Jaw or ItemType.Brows => true,
        ItemType.Complexion => Happens(ComplexionChance),
        _ => false,
    };

    private static bool Happens(float chance) => SharedRandom.Range(0f, 1f) < chance;

    private static IVyxAvatarItemModel? Draw(List<IItemRelation> items, Func<IVyxAvatarItemModel, bool> isAllowed)
    {
        IVyxAvatarItemModel[] allowed = [.. items.OfType<IVyxAvatarItemModel>().Where(isAllowed)];
        return allowed.Length == 0 ? null : allowed[SharedRandom.Range(0, allowed.Length)];
    }

    private void AddItem(VyxAvatarModel model, ItemType category)
    {
        // A category without items gives null, and the three adjustments are then skipped. They
        // draw from -1 to 1, the middle half of the allowed range from -2 to 2, which avoids
        // extreme faces. The excluded ids count only for skin colours.
        var item = Draw(categories.GetValueOrDefault(category) ?? [], item => item is not IVyxAvatarSkinColorItem || !ExcludedSkinIds.Contains(item.ItemId));
        (item as IAdjustableContentWithSize)?.Size = SharedRandom.Range(-1f, 1f);
        (item as IAdjustableContentWithSpacing)?.Spacing = SharedRandom.Range(-1f, 1f);
        (item as IAdjustableContentWithAngle)?.Angle = SharedRandom.Range(-1f, 1f);
        model.AddItem(item);
    }
}
