using Vyx2.Account;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Lets the owner of a home furnish it. It is only enabled while he does so.</summary>
public sealed partial class MyHomeEditor : UGCEditor, IUGCEditor
{
    private UGCManipulator3D manipulator = null!;

    public event Action<RoomProp>? PropSelected;

    public event Action<RoomProp>? PropDeselected;

    public event Action<RoomProp>? PropDeleted;

    /// <summary>Raised when all furniture has been replaced, because the home was loaded again.</summary>
    public event Action? HomeReloaded;

    public UGCSelection3dController UgcSelection { get; set; } = null!;

    /// <summary>The home as it was last saved; null if it has not been saved since the player came in.</summary>
    public UgcItem? LastSavedUgc { get; private set; }

    /// <summary>Whether a save has not succeeded, so that the store may have what the player has given up since.</summary>
    public bool IsSaveUnclear { get; private set; }

    public bool IsDragging => manipulator.IsDragging;

    /// <summary>The request with which the owner enters the home, as far as this machine knows. See <see cref="MyHomeManager.Renew"/>.</summary>
    public JoinChatRoomRequest? WayIn => LastSavedUgc is { } saved ? MyHomeManager.Instance.CreateUgcJoinRequest(saved) : LastChatRoomRequest.Value;

    public MyHomeViewer Home => (MyHomeViewer)Viewer;

    private string? SavedTitle => WayIn?.UgcInfo is { } saved ? saved.Title : Viewer.Title;

    /// <summary>Whether others have not read the title yet.</summary>
    public bool HasNewTitle => Viewer.Title != WayIn?.UgcInfo?.Title;

    /// <summary>Adds a piece of furniture; returns null if no free place is large enough.</summary>
    public Task<RoomProp?> AddProp(string assetName, CancellationToken token) => manipulator.AddProp(assetName, token);

    public async Task<MusicElement?> AddMusic(MusicElementModel model, CancellationToken token) => await Viewer.CreateElement(model, token) as MusicElement;

    public void SelectProp(int propId) => manipulator.SelectProp(propId);

    /// <inheritdoc cref="UGCManipulator3D.TakeHold"/>
    public void TakeHold(int propId) => manipulator.TakeHold(propId);

    public void Deselect() => manipulator.Deselect();

    public void Flip() => manipulator.Flip();

    public void InitializeManipulator() => manipulator.Initialize();

    public bool HasPropSelected() => manipulator.HasPropSelected();

    public RoomProp? GetSelectedProp() => manipulator.SelectedProp;

    public override void DeleteSelected()
    {
        if (GetSelectedProp() is { } prop)
            DeleteProp(prop);
    }

    public void DeleteProp(RoomProp roomProp)
    {
        if (roomProp == GetSelectedProp())
            UgcSelection.ClearSelection();
        manipulator.DeleteProp(roomProp.Id);
    }

    /// <summary>Keeps a title that is being typed with the unsaved work.</summary>
    public void KeepTitle(string title) => Viewer.Title = title;

    /// <summary>Forgets a title that was typed but not saved.</summary>
    public void RestoreTitle() => Viewer.Title = SavedTitle;

    /// <summary>Whether the store already has the home with this title and all its furniture.</summary>
    public bool IsSavedAs(string title)
    {
        Viewer.CheckForChanges();
        return !IsSaveUnclear && !string.IsNullOrEmpty(Viewer.Id) && !Viewer.IsDirty && title == SavedTitle;
    }

    /// <summary>Saves the home and makes it the one that the player's profile leads to.</summary>
    public async Task<UgcItem> Save(string? title, string? privacy, CancellationToken token)
    {
        IsSaveUnclear = true;
        (Viewer.Title, Viewer.Privacy) = (title, privacy);
        LastSavedUgc = await Viewer.Save(token);
        if (MyProfile.Instance.Attributes!.DefaultMyHome is var former && former != LastSavedUgc.Id)
            await MyProfile.Instance.SaveChange(former, LastSavedUgc.Id, (mine, id) => mine.SetDefaultMyHome(id), CancellationToken.None);
        IsSaveUnclear = false;
        return LastSavedUgc;
    }

    public async Task RestoreToLatestSavedVersion(CancellationToken token)
    {
        ForgetMusic();
        UgcSelection.ClearSelection();
        RestoreTitle();
        await Viewer.RestoreToLastSavedVersion(token);
        token.ThrowIfCancellationRequested();
        TakeUpHome();
    }

    /// <summary>Loads work that was not saved when the program ended, so that the player can go on with it.</summary>
    /// <exception cref="InvalidDataException">The bytes are not a kept home.</exception>
    public async Task Resume(byte[] unsavedWork, CancellationToken token)
    {
        ForgetMusic();
        var id = Viewer.Id;
        Home.KeepsWhatIsTriedOn = true;
        try
        {
            await Viewer.LoadLocal(unsavedWork, token);
        }
        finally
        {
            Home.KeepsWhatIsTriedOn = false;
            Viewer.Id = id;
        }

        token.ThrowIfCancellationRequested();
        EnableMusicElement(false);
        TakeUpHome();
    }

    Task<UGCElement?> IUGCEditor.AddElement(UGCElementModel model, Action<UGCElement>? shape) => throw OnlyFurniture();

    Task<UGCElement?> IUGCEditor.AddBackground(UGCElementModel model) => throw OnlyFurniture();

    Task<EffectElement?> IUGCEditor.AddEffect(EffectElementModel model, CancellationToken token) => throw OnlyFurniture();

    void IUGCEditor.DeleteElement(UGCElement element) => throw OnlyFurniture();

    void IUGCEditor.FitByWidth(UGCElement element, float size) => throw OnlyFurniture();

    void IUGCEditor.FitByHeight(UGCElement element, float size) => throw OnlyFurniture();

    protected override Task<bool> SaveToLeave() => MyHomeModeController.Instance?.SaveToLeave() ?? Task.FromResult(false);

    protected override void OnAwake()
    {
        base.OnAwake();
        CurrentMyHomeEditor.Value = this;
        manipulator = this.Get<UGCManipulator3D>()!;
        manipulator.Camera ??= Camera;
        manipulator.Camera?.Mask |= 1 << RoomConfig.Instance.GridLayer;
        manipulator.ShowGrid = ConfigProvider.Instance.MyHomeConfig.ShowGrid;
        manipulator.PropSelected += OnPropSelected;
        manipulator.StartedDragging += OnStartedDragging;
        manipulator.StoppedDragging += OnStoppedDragging;
        manipulator.PropDeselected += OnPropDeselected;
        manipulator.PropDeleted += OnPropDeleted;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        EnableAutoSave();
        manipulator.Enabled = true;
        Home.InteractionEnabled = false;
        EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyEditMyHome));
        EventBus.Instance.Publish(new CameraControllerEvent(CameraControllerEventType.EnableControlsRequested));
        EventBus.Instance.BindToEvent<CameraControllerEvent>(OnCameraControllerEvent);
        EnableMusicElement(false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Deselect();
        manipulator.Enabled = false;
        Home.InteractionEnabled = true;
        EventBus.Instance.UnbindFromEvent<CameraControllerEvent>(OnCameraControllerEvent);
        EnableMusicElement(true);
    }

    protected override void OnDestroyed()
    {
        if (CurrentMyHomeEditor.Value == this)
            CurrentMyHomeEditor.Value = null;
        manipulator.PropSelected -= OnPropSelected;
        manipulator.StartedDragging -= OnStartedDragging;
        manipulator.StoppedDragging -= OnStoppedDragging;
        manipulator.PropDeselected -= OnPropDeselected;
        manipulator.PropDeleted -= OnPropDeleted;
        base.OnDestroyed();
    }

    private static NotSupportedException OnlyFurniture() => new("A home holds only furniture and one song.");

    private void EnableMusicElement(bool enabled)
    {
        if (!Home.MusicElement.IsAlive())
            return;

        Managers.AudioManager.StopAmbientSound(0f);
        Home.MusicElement.Active = enabled;
    }

    private void ForgetMusic()
    {
        if (Home.MusicElement.OrNull()?.GetModel()?.ItemRelation is { } song)
        {
            song.IsUsed = false;
            song.Deselect();
        }

        (Home.MusicElement, Home.MusicItemRelation) = (null, null);
    }

    private void TakeUpHome()
    {
        manipulator.Refresh();
        HomeReloaded?.Invoke();
    }

    private void OnCameraControllerEvent(CameraControllerEvent e)
    {
        if (e.Type == CameraControllerEventType.MouseDown)
            manipulator.MouseDown();
        else if (e.Type == CameraControllerEventType.Tapped)
            manipulator.OnClicked();
    }

    private void OnPropSelected(RoomProp prop)
    {
        UgcSelection.SetSelection(prop);
        LetEscapeDeselect(Deselect);
        PropSelected?.Invoke(prop);
    }

    private void OnPropDeselected(RoomProp? prop)
    {
        UgcSelection.ClearSelection();
        LetEscapeDeselect(null);
        if (prop is not null)
            PropDeselected?.Invoke(prop);
    }

    private void OnPropDeleted(RoomProp prop) => PropDeleted?.Invoke(prop);

    private void OnStartedDragging(RoomProp prop) => EventBus.Instance.Publish(new CameraControllerEvent(CameraControllerEventType.DisableControlsRequested));

    private void OnStoppedDragging()
    {
        EventBus.Instance.Publish(new CameraControllerEvent(CameraControllerEventType.EnableControlsRequested));
        IntroQuest.TryComplete(Lifetime, IntroQuestId.intro_quest_2022_myhome_8_DragAFurniture).Detach("The intro quest did not hear of the furniture");
    }
}
