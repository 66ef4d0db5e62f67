using Vyx2.Shops;
using static Vyx2.Social.ProfilePopupCustomizationEvent;

namespace Vyx2.Social;

/// <summary>What the player has picked for his stage, one thing of each kind.</summary>
public sealed class StageSelection
{
    /// <summary>An item is of the first kind whose tag it has. A second click takes away what a stage can do without.</summary>
    private static readonly (string Tag, EventType? Removal)[] Kinds =
    [
        (ItemTags.Mood, null),
        (ItemTags.Emote, EventType.StopEmote),
        (ItemTags.Background, null),
        (ItemTags.Pet, EventType.RemovePet),
        (ItemTags.Handheld, EventType.RemoveCarriable),
    ];

    private readonly Dictionary<string, VYXItemRelation> selected = [];

    /// <summary>The keys of what the stage showed before anything was picked, each by the tag of its kind, until something of that kind is.</summary>
    private readonly Dictionary<string, string> shownBefore = [];

    public void Begin(IEnumerable<KeyValuePair<string, string>> shown)
    {
        Clear();
        foreach (var (tag, asset) in shown)
            shownBefore[tag] = asset;
    }

    /// <summary>Gives what is to be put on the stage; null where the click has taken something away.</summary>
    public VYXItemRelation? UpdateSelection(VYXItemRelation item)
    {
        if (Array.Find(Kinds, kind => item.HasTagId(kind.Tag)) is not ({ } tag, var removal))
            return item;

        // An emote would hide the new mood.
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
