using Vyx2.Shops;
using static Vyx2.Social.ProfilePopupCustomizationEvent;

namespace Vyx2.Social;

/// <summary>The items that the player has selected for the stage in his profile, at most one of each kind.</summary>
public sealed class StageSelection
{
    /// <summary>The kinds of items; the first tag that an item has decides. A second click removes it if the stage does not need it.</summary>
    private static readonly (string Tag, EventType? Removal)[] Kinds =
    [
        (ItemTags.Mood, null),
        (ItemTags.Emote, EventType.StopEmote),
        (ItemTags.Background, null),
        (ItemTags.Pet, EventType.RemovePet),
        (ItemTags.Handheld, EventType.RemoveCarriable),
    ];

    private readonly Dictionary<string, VYXItemRelation> selected = [];

    /// <summary>What the stage showed at first, as asset keys by kind, until the player selects an item of that kind.</summary>
    private readonly Dictionary<string, string> shownBefore = [];

    public void Begin(IEnumerable<KeyValuePair<string, string>> shown)
    {
        Clear();
        foreach (var (tag, asset) in shown)
            shownBefore[tag] = asset;
    }

    /// <summary>Handles a click on an item. Returns the item to put on the stage; null if the click has removed it.</summary>
    public VYXItemRelation? UpdateSelection(VYXItemRelation item)
    {
        if (Array.Find(Kinds, kind => item.HasTagId(kind.Tag)) is not ({ } tag, var removal))
            return item;

        // The current emote would hide the new mood.
        if (tag == ItemTags.Mood && (Remove(ItemTags.Emote) is not null || shownBefore.Remove(ItemTags.Emote)))
            Publish(EventType.StopEmote);

        var wasShown = shownBefore.Remove(tag, out var asset) && asset == item.Asset;
        if ((Remove(tag) == item || wasShown) && removal is { } removed)
        {
            Publish(removed);
            return null;
        }

        item.Select();
        return selected[tag] = item;
    }

    public void Forget(VYXItemRelation item)
    {
        if (selected.FirstOrDefault(entry => entry.Value == item).Key is { } tag)
            Remove(tag);
    }

    public void Clear()
    {
        foreach (var (tag, _) in Kinds)
            Remove(tag);
        shownBefore.Clear();
    }

    private VYXItemRelation? Remove(string tag)
    {
        if (selected.Remove(tag, out var item))
            item.Deselect();
        return item;
    }
}
