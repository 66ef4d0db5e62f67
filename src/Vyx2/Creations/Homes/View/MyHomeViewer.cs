using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Shows a player's home: the room of its style, its furniture, and a panel that names the owner.</summary>
public sealed partial class MyHomeViewer : RoomViewer
{
    private const float FadeSeconds = 1f;
    private const float PartOfRoomInPicture = 0.9f;
    private const float PictureDistance = 100f;

    private static readonly IntVector2 SnapshotSize = new(400, 300);

    private MyHomeOwnerView? ownerView;
    private string musicTrackName = "";

    /// <summary>The store's description of the home; null until it has been loaded or saved.</summary>
    public UgcInfo? UgcInfo { get; private set; }

    /// <summary>The room of the home's style.</summary>
    public string? Template => (model as RoomModel)?.Template;

    protected override bool IsOnlyOne => true;

    private static MyHomeConfig Config => ConfigProvider.Instance.MyHomeConfig;

    public override string GetUgcType() => UgcManager.UGCTypeMyHome;

    public override IntVector2 GetSnapshotResolution() => SnapshotSize;

    public override async Task<UGCModel?> Load(PGCDownloadingInfoBase info, CancellationToken token)
    {
        var description = FetchInfo(info.Id!, token);
        var home = await base.Load(info, token) ?? throw new ServiceException($"The store does not give the home {info.Id}.");
        UgcInfo = await description;
        await ShowOwnerUI(token);
        return home;
    }

    /// <inheritdoc/>
    /// <remarks>Once the store has the home, it is saved, even if it cannot be described now. It is described again when somebody enters it.</remarks>
    public override async Task<UgcItem> Save(CancellationToken token)
    {
        var saved = await base.Save(token);
        try
        {
            UgcInfo = await FetchInfo(saved.Id!, token);
        }
        catch (ServiceException e)
        {
            Log.Warning($"A home was saved, but not described: {e.Message}");
        }

        return saved;
    }

    /// <summary>Loads the empty room of a style.</summary>
    /// <exception cref="InvalidOperationException">The room could not be loaded.</exception>
    public async Task LoadTemplate(string name, CancellationToken token)
    {
        var (hasLoaded, hasFailed) = (false, false);
        OnRoomLoaded += Arrive;
        OnRoomLoadingError += Fail;
        try
        {
            await LoadFromAsset(name, token);
            await App.Loop.Until(() => hasLoaded || hasFailed, token);
        }
        finally
        {
            OnRoomLoaded -= Arrive;
            OnRoomLoadingError -= Fail;
        }

        if (hasFailed)
            throw new InvalidOperationException($"The room {name} does not stand.");

        void Arrive() => hasLoaded = true;

        void Fail() => hasFailed = true;
    }

    /// <summary>Opens the panel about the owner if it is not open. For a new home that only happens after the owner has furnished it.</summary>
    public async Task ShowOwnerUI(CancellationToken token)
    {
        if (ownerView.IsAlive() || UgcInfo is null)
            return;

        UpdateMusicTrackName();
        var viewModel = ViewModelFactory.Create<MyHomeOwnerViewModel>().WithContext(UgcInfo, musicTrackName);
        ownerView = await Managers.ViewManager.OpenTemplateAsync<MyHomeOwnerView>("ui_my_home_owner", nameof(UIConfig.FixedLayers.Back), token);
        ownerView?.ViewModel = viewModel;
    }

    /// <summary>Reads the song's name. The document may contain any text, so the name is only shown if the game knows it.</summary>
    public void UpdateMusicTrackName() => musicTrackName =
        MusicElement.IsAlive() && MusicElement.GetModel() is MusicElementModel { Name: { } key } && Managers.LocalizationManager.TryTranslate(key, out var name) ? name : "";

    public override void SetConnected(bool connected)
    {
        base.SetConnected(connected);
        if (connected)
            PlayAmbientMusic();
    }

    public void InitializeAfterLoading()
    {
        FrameSnapshotCamera();
        PlayAmbientMusic();
    }

    /// <summary>Plays the home's own song, or else the default music.</summary>
    public void PlayAmbientMusic()
    {
        if (MusicElement.IsAlive())
        {
            MusicElement.FadeIn();
            MusicElement.Resume();
        }
        else if (Config.DefaultAmbientMusic.Length == 0)
        {
            Managers.AudioManager.StopAmbientSound(0f);
        }
        else
        {
            var volume = Config.DefaultAmbientMusicVolume;
            Managers.AudioManager.PlayAmbientSound(Config.DefaultAmbientMusic, Maths.Same(volume, 0f) ? 1f : volume, FadeSeconds);
        }
    }

    protected override async Task OnLoadedFromAsset()
    {
        await base.OnLoadedFromAsset();
        InitializeAfterLoading();
    }

    private static async Task<UgcInfo> FetchInfo(string id, CancellationToken token) =>
        new(await Services.UgcService!.GetUgcInfoFederationAsync(id, token) ?? throw new ServiceException($"The store does not describe the home {id}."));

    private void FrameSnapshotCamera()
    {
        if (!SnapshotCamera.IsAlive() || mainCamera is null)
            return;

        var (eye, room, aspect) = (SnapshotCamera.Transform, RoomConfig.Instance, SnapshotSize.X / (float)SnapshotSize.Y);
        eye.Euler = new(room.XAxisRotation, -room.YAxisRotation, 0f);
        SnapshotCamera.OrthographicSize = MathF.Abs(MathF.Min(ScrollRect.Height, ScrollRect.Width / aspect) / 2f) * PartOfRoomInPicture;
        eye.Position = eye.Right * ScrollRect.Center.X + eye.Up * ScrollRect.Center.Y - PictureDistance * mainCamera.Transform.Forward;
    }
}
