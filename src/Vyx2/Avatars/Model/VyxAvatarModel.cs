using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>An avatar: its gender, its colours and what it wears.</summary>
public sealed class VyxAvatarModel
{
    private static readonly StaticState<VyxAvatarModel?> Current = new(() => null);

    private readonly List<IItemRelation> items = [];

    /// <summary>The one that the player changes; null while he does not.</summary>
    public static VyxAvatarModel? Active => Current.Value;

    /// <summary>"Boy" or "Girl".</summary>
    public string? Gender { get; set; }

    public IItemRelation? SkinColorItem { get; set; }

    public IItemRelation? NailColorItem { get; set; }

    public void Activate() => Current.Value = this;

    public IReadOnlyList<IItemRelation> GetItems() => [.. items];

    /// <summary>Everything that the avatar wears, colours included.</summary>
    public IReadOnlyList<IItemRelation> GetAllItems() => [.. items, .. new[] { SkinColorItem, NailColorItem }.OfType<IItemRelation>()];

    /// <summary>Puts another copy of something that the avatar wears into its place.</summary>
    public void Replace(IItemRelation item)
    {
        if (SkinColorItem?.Item.Id == item.Item.Id)
            SkinColorItem = item;
        else if (NailColorItem?.Item.Id == item.Item.Id)
            NailColorItem = item;
        else
            AddItem(item);
    }

    /// <summary>Takes the place of the same item, if the avatar wears it.</summary>
    public void AddItem(IItemRelation item)
    {
        var worn = items.FindIndex(known => known.Item.Id == item.Item.Id);
        if (worn < 0)
            items.Add(item);
        else
            items[worn] = item;
    }
}
