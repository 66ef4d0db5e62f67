using Engine;
using Newtonsoft.Json.Linq;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Residents;

/// <summary>Finds things in the inventory of the resident who is playing, by their ids and perhaps their colours: <c>"top_tank #E8657A"</c>.</summary>
internal static class Things
{
    /// <param name="description">Its id and colours.</param>
    /// <param name="copy">Of things that are placed piece by piece.</param>
    public static async Task<VYXItemRelation> Find(string description, int copy = 1)
    {
        var parts = description.Split(' ');
        var owned = await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, null, null, default);
        var item = owned.OfType<VYXItemRelation>().Where(item => item.ItemId == parts[0]).ElementAtOrDefault(copy - 1) ?? throw new InvalidOperationException($"{Current.Profile.Name} has no {parts[0]}.");
        if (parts.Length > 1)
            item.Colors = ToColors(parts[1..]);
        return item;
    }

    public static Color[] ToColors(IEnumerable<string> texts) => [.. texts.Select(text => Color.TryParse(text, out var color) ? color : throw new FormatException(text))];

    /// <summary>Keeps face and hair.</summary>
    /// <param name="avatar">Who is dressed.</param>
    /// <param name="clothes">Take the place of all others; none leaves them on.</param>
    /// <param name="extras">Are put on over those.</param>
    public static async Task Wear(this VyxAvatarModel avatar, JToken? clothes, params string?[] extras)
    {
        List<IVyxAvatarItemModel> items = [];
        foreach (var thing in (clothes?.Values<string>() ?? []).Concat(extras).OfType<string>())
            items.Add((IVyxAvatarItemModel)await Find(thing));

        if (clothes is not null)
            avatar.RemoveTypes(AvatarContentConstants.Clothables);
        items.ForEach(avatar.AddItem);
    }
}
