using Vyx2.Creations;

namespace Vyx2.Avatars;

/// <summary>Creates the wardrobe's screen and controllers, and removes them while the looks editor is open.</summary>
public sealed class WardrobeSpawner : ZephraBehaviour, IUnsavedWork
{
    private SceneObject? wardrobeInstance;

    [Authored]
    private Template WardrobeTemplate { get; set; } = null!;

    public void CreateWardrobe() => wardrobeInstance = wardrobeInstance.OrNull() ?? WardrobeTemplate.Instantiate(Transform);

    public void DestroyWardrobe()
    {
        wardrobeInstance.OrNull()?.Destroy();
        wardrobeInstance = null;
    }

    /// <summary>
    /// Leads a player who wants to leave the looks editor for another place back to the wardrobe, if he has put on things of his own there.
    /// The wardrobe asks him whether he keeps them on. The editor lies on top, so it has asked him about the look before.
    /// </summary>
    public async Task<bool> MayLeave()
    {
        if (wardrobeInstance.IsAlive() || DressingRoomLooks.Instance is not { SceneObject.ActiveSelf: true } looks || SkeletalAvatarPreview.Instance?.HasOwnThingsPutOn() != true)
            return true;

        await looks.Close();
        await App.Loop.Until(() => wardrobeInstance.IsAlive(), Lifetime);
        return await wardrobeInstance!.GetInChildren<WardrobeController>()!.MayLeave();
    }

    protected override void OnAwake()
    {
        this.Listen<LooksEvent>(HandleLooksEvent);
        CreateWardrobe();
    }

    protected override void OnDestroyed() => WardrobeModel.Instance.AvatarPreviewInitialized = false;

    private void HandleLooksEvent(LooksEvent e)
    {
        if (e.Type == LooksEvent.EventType.LooksIsOpening)
            DestroyWardrobe();
        else if (e.Type == LooksEvent.EventType.LooksClosed)
            CreateWardrobe();
    }
}
