using System.Numerics;
using Engine.Drawing;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>Holds the document of a look and shows its elements. The look's avatar is the one that the player is dressing.</summary>
public sealed partial class DressingRoomLooksViewer : UGCViewer
{
    private const int PictureHeight = 1000;
    private const double SecondsToBeSeen = 0.5;

    private static readonly Vector3 PictureScale = new(0.22f, 0.22f, 1f);
    internal static readonly Vector3 BackgroundPosition = new(0f, 0f, 0.07f);
    private static readonly Vector3 EffectPosition = new(0f, 0f, -2.5f);

    private readonly CancellationTokenSource cancellationTokenSource = new();
    private SkeletalAvatarPreview avatarPreview = null!;
    private AvatarController avatarController = null!;
    private AvatarElement avatarElement = null!;
    private Texture? previewTexture;
    private UGCViewer? viewerBeneath;

    public DressingRoomLooksEditor Editor { get; set; } = null!;

    public bool IsLoadingBackground => Background.IsLoading;

    public bool IsLoadingEffect => Effect.IsLoading;

    private SinglePlace<SpriteElement> Background => field ??= new(this);

    private SinglePlace<EffectElement> Effect => field ??= new(this);

    public override Bounds GetBounds() => new(Vector3.Zero, new Vector3(0.66f, 1.1f, 0f));

    public override string GetUgcType() => UGCTypeStrings.Looks;

    public override IntVector2 GetPreviewResolution()
    {
        var extents = GetBounds().Extents;
        return new IntVector2((int)MathF.Round(extents.X / extents.Y * PictureHeight), PictureHeight);
    }

    public override IntVector2 GetSnapshotResolution() => GetPreviewResolution();

    public override Texture GenerateSnapshot() => snapshotTexture.OrNull() ?? base.GenerateSnapshot();

    public override Texture GeneratePreview() => previewTexture ??= base.GeneratePreview();

    public async Task Init(SkeletalAvatarPreview preview, Bounds bounds, CancellationToken token)
    {
        using var operation = LinkWith(token);
        model ??= new UGCModel { Elements = [] };
        model.Bounds = bounds;
        var avatar = preview.GetAvatarRenderer().SceneObject;
        (avatarPreview, avatarController) = (preview, avatar.Get<AvatarController>()!);

        avatar.GetOrAdd<AvatarElement>();

        // The document gets the avatar only when it is shown, so that the avatar keeps its pose in the fitting room.
        avatarElement = (AvatarElement)await CreateElement(new AvatarElementModel(), avatar, operation.Token);
    }

    /// <summary>Restores an unsaved look. No new avatar is created: the stored outfit is put on the avatar that is being dressed.</summary>
    public override async Task<UGCModel> Load(byte[] modelData, int version, string?[]? texts, CancellationToken token)
    {
        var kept = SerializationUtility.Deserialize<UGCModel>(modelData) ?? throw new InvalidDataException("An unsaved look cannot be read.");
        await Editor.Recompose(kept, token);
        return model!;
    }

    public async Task Show(string backgroundGraphicsKey, CancellationToken token)
    {
        await SetBackground(backgroundGraphicsKey, token);
        await UpdateAvatarModel();
    }

    /// <summary>Removes the item from the avatar's hand, because it would otherwise stay there in the fitting room.</summary>
    public void Hide()
    {
        if (string.IsNullOrEmpty(GetAvatarElementModel().Carriable?.Name))
            return;

        GetAvatarElementModel().Carriable = AvatarAnimationModel.Exchange(GetAvatarElementModel().Carriable, new AvatarCarriableModel());
        avatarController.UnsetCarriable();
    }

    public SpriteElement? GetBackgroundElement() => Background.Shown;

    public EffectElement? GetEffectElement() => Effect.Shown;

    public AvatarElementModel GetAvatarElementModel() => (AvatarElementModel)avatarElement.GetModel()!;

    public SkeletalAvatarPreview GetAvatarPreview() => avatarPreview;

    public Bounds GetAvatarElementBounds() => avatarElement.GetBounds();

    public bool IsAvatarReady() => avatarController.AnimationController.IsReady();

    public UGCElement? GetFirstElementByItemRelation(VYXItemRelation item) => elements.Find(element => element.GetModel()?.ItemRelation == item);

    /// <summary>Changes the background. Only the last call counts. If the picture cannot be shown, the old one stays.</summary>
    /// <returns>The background that is shown now.</returns>
    public Task<SpriteElement?> SetBackground(string graphicsKey, CancellationToken token, VYXItemRelation? item = null) =>
        Background.Change(new SpriteElementModel(UGCElementType.Sprite) { Model = item, GraphicsKey = graphicsKey, Position = BackgroundPosition, Scale = PictureScale }, token);

    /// <summary>Changes the effect. An empty key removes it, and so does the key of the effect that is already shown.</summary>
    /// <returns>The effect that is shown now; null if there is none.</returns>
    public Task<EffectElement?> SetEffect(string? assetKey, CancellationToken token, VYXItemRelation? item = null) =>
        string.IsNullOrEmpty(assetKey) || Effect.Shown?.GetEffectElementModel().AssetKey == assetKey
            ? Task.FromResult(Effect.Remove())
            : Effect.Change(new EffectElementModel { Model = item, AssetKey = assetKey, Position = EffectPosition, Scale = PictureScale }, token);

    /// <summary>Clears the pictures and the id, so that the next save creates a new creation.</summary>
    public void ResetData()
    {
        snapshotTexture.OrNull()?.Destroy();
        previewTexture.OrNull()?.Destroy();
        Id = null;
        snapshotTexture = null;
        previewTexture = null;
    }

    public void SaveSnapshot() => SetSnapshotTexture(GenerateSnapshot());

    public override async Task RemoveUnOwnedItems()
    {
        VyxAvatarModel.Active?.RemoveUnOwnedItems();
        await Editor.ResetUnownedItems();
        UpdateAvatarAnimation();
        await App.Loop.Seconds(SecondsToBeSeen, cancellationTokenSource.Token);
    }

    /// <summary>Does nothing, because this viewer is registered when it is enabled, in place of the one of the room below.</summary>
    protected override void OnAwake()
    {
    }

    protected override void OnEnabled()
    {
        var scene = DataModels.Get<SceneData>();
        viewerBeneath = scene.LastViewer;
        scene.LastViewer = this;
    }

    protected override void OnDisabled()
    {
        if (DataModels.GetIfExist<SceneData>() is { } scene && scene.LastViewer == this)
            scene.LastViewer = viewerBeneath.OrNull();
    }

    protected override Texture GetScreenshotFromCamera(Camera camera, IntVector2 size) => LooksUtilities.GetScreenshotFromCameraViewport(camera, size);

    protected override bool Keeps(Texture picture) => picture == previewTexture || base.Keeps(picture);

    protected override void OnDestroyed()
    {
        cancellationTokenSource.Cancel();
        ResetData();
        base.OnDestroyed();
    }

    private CancellationTokenSource LinkWith(CancellationToken token) => CancellationTokenSource.CreateLinkedTokenSource(token, cancellationTokenSource.Token);

    private async Task UpdateAvatarModel()
    {
        GetAvatarElementModel().VyxAvatarModel = VyxAvatarModel.Active;
        await avatarElement.SetModel(GetAvatarElementModel(), skipUpdate: true);
    }

    /// <summary>A place behind the avatar for one element. Of several that are chosen while they load, the last one gets it.</summary>
    private sealed class SinglePlace<T>(DressingRoomLooksViewer viewer)
        where T : UGCElement
    {
        private CancellationTokenSource? load;

        public T? Shown { get; private set; }

        public bool IsLoading => load is not null;

        public async Task<T?> Change(UGCElementModel model, CancellationToken token)
        {
            load?.Cancel();
            using var operation = load = viewer.LinkWith(token);
            try
            {
                if (await viewer.CreateWholeElement(model, operation.Token) is not T loaded)
                    return Shown;

                if (loaded is SpriteElement picture && picture.GetTexture() is null)
                {
                    viewer.RemoveElement(loaded);
                    return Shown;
                }

                RoomContentUtil.SetLayerToSelfAndChildren(loaded.SceneObject, App.Layers.Number(LayerNames.VYX2_GENERIC_1));
                load = null;
                Remove();
                model.ItemRelation?.IsUsed = true;
                return Shown = loaded;
            }
            catch (OperationCanceledException) when (load != operation && !token.IsCancellationRequested)
            {
                // Another one was chosen meanwhile. The caller goes on, perhaps with opening the editor.
                return Shown;
            }
            finally
            {
                if (load == operation)
                    load = null;
            }
        }

        public T? Remove()
        {
            load?.Cancel();
            load = null;
            if (Shown is null)
                return null;

            Shown.GetModel()?.ItemRelation?.IsUsed = false;
            viewer.RemoveElement(Shown);
            return Shown = null;
        }
    }
}
