using System.Diagnostics.CodeAnalysis;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.MiniGames;

public static class DressUpHelper
{
    /// <summary>Creates a wearable item from the data that the server has sent. Returns false if the data is not usable.</summary>
    public static bool TryCreateVyxAvatarFromData(ItemPayload item, [NotNullWhen(true)] out VyxAvatarItemRelation? result)
    {
        result = null;
        try
        {
            var (framework, game) = (item.AdditionalData!.ZephraData!, item.AdditionalData.VYX2Data!);
            var source = new SimpleItemDescriptionSource
            {
                ItemId = "",
                LookUpId = item.LookUpId,
                Tags = [.. item.TagIds!.Select(id => new ItemTag(id))],
                NameResourceIdentifier = item.NameResourceIdentifier,
                GraphicsResourceIdentifier = item.GraphicsResourceIdentifier,
                AdditionalData = new ItemAdditionalData
                {
                    ZephraData = new ItemZephraData { Snapshot = framework.Snapshot, DefaultColors = [.. ColorsIn(framework.DefaultColors!)] },
                    GameData = new VYXGameData { Types = game.Type!.Split(',') },
                },
            };
            result = (VyxAvatarItemRelation)VYXManagedContentFactory.CreateAvatarItem(new ItemDescription(source));
        }
        catch (Exception e)
        {
            Log.Exception(e, $"DressUpHelper::TryCreateVyxAvatarFromData Item could not be constructed for '{item.LookUpId}'");
        }

        return result is not null;
    }

    /// <summary>Changes what an avatar wears into the outfit of a player.</summary>
    /// <param name="avatar">The avatar, in the player's own clothes.</param>
    /// <param name="outfit">What the player has put on and taken off.</param>
    /// <param name="own">His own clothes.</param>
    /// <param name="offered">Garments that a screen shows, which are marked there when they are worn.</param>
    public static void Dress(
        VyxAvatarModel avatar, DressUpRevealPlayerPayload outfit, IEnumerable<IVyxAvatarItemModel>? own, IEnumerable<IVyxAvatarItemModel>? offered = null)
    {
        foreach (var id in outfit.Unequipped ?? [])
            avatar.RemoveItem(own?.FirstOrDefault(item => item.ItemId == id));
        foreach (var payload in outfit.Equipped ?? [])
        {
            var garment = offered?.OfType<VyxAvatarItemRelation>().FirstOrDefault(item => item.Item.LookUpId == payload.LookUpId);
            if (garment is not null || TryCreateVyxAvatarFromData(payload, out garment))
                avatar.AddItem(garment);
        }
    }

    private static IEnumerable<Color> ColorsIn(string colors)
    {
        foreach (var text in colors.Split(','))
        {
            if (Color.TryParse(text, out var color))
                yield return color;
        }
    }
}
