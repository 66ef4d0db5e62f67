namespace Vyx2.Avatars;

/// <summary>Creates the wardrobe's screen and controllers, and removes them while the looks editor is open.</summary>
public sealed class WardrobeSpawner : ZephraBehaviour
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
