using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>An add-on that a <see cref="SkeletalAvatarRenderer"/> loads, adds to its skeleton and removes again.</summary>
public abstract class SkeletalAvatarRenderItem(SkeletalAvatarRenderer renderer) : IDisposable
{
    public event Action<SkeletalAvatarRenderItem>? Loaded;

    public event Action<SkeletalAvatarRenderItem>? Error;

    public event Action<SkeletalAvatarRenderItem>? Removed;

    /// <summary>Raised after a change. The second argument is true if the face must be adjusted again, and false for colours.</summary>
    public event Action<SkeletalAvatarRenderItem, bool>? Updated;

    /// <summary>The parts that were added to the skeleton; null until then.</summary>
    public SkeletalAddedData? SkeletalData { get; private set; }

    public abstract bool IsLoaded { get; }

    public abstract void LoadItem();

    public abstract SkeletalJsonAsset? GetAsset();

    public abstract string GetKey();

    public abstract IReadOnlyList<string> GetTypes();

    public abstract void Dispose();

    /// <summary>Adds the item to the skeleton. Returns false if it has been added already or cannot be added.</summary>
    public bool AddItem()
    {
        if (SkeletalData is not null)
            return false;

        SkeletalData = TryMerge();
        if (SkeletalData is null)
            RaiseError();
        else
            ObserveModel();
        return SkeletalData is not null;
    }

    public void RemoveItem()
    {
        if (SkeletalData is not null)
            renderer.RemoveAsset(SkeletalData);
        Removed?.Invoke(this);
    }

    /// <summary>Colours the item. On an avatar without a combined texture this is visible at once.</summary>
    public void SetColors(IReadOnlyList<Color>? colors)
    {
        var bodyColors = renderer.GetSkinColors();
        foreach (var slot in SkeletalData?.Slots ?? [])
        {
            var (index, choice) = (SlotColors.IndexOf(slot.Name), SlotColors.IsOfBody(slot.Name) ? bodyColors : colors);
            if (index < 0 || choice is null || index >= choice.Count)
                continue;

            foreach (var attachment in (SkeletalData!.Skin?.FindAll(slot.Name) ?? []).Concat(renderer.GetCharacterSkin()?.FindAll(slot.Name) ?? []))
                attachment.Color = choice[index];
        }
    }

    protected abstract void ObserveModel();

    protected void RaiseLoaded() => Loaded?.Invoke(this);

    protected void RaiseError() => Error?.Invoke(this);

    protected void RaiseUpdated(bool needsExternalUpdate) => Updated?.Invoke(this, needsExternalUpdate);

    private SkeletalAddedData? TryMerge()
    {
        try
        {
            return GetAsset() is { } asset ? renderer.AddAsset(asset) : null;
        }
        catch (InvalidDataException e)
        {
            Log.Exception(e, $"'{GetKey()}' does not fit the avatar");
            return null;
        }
    }
}
