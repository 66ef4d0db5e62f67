/*
 * Shows one claimable item as a snapshot and offers the edit buttons that suit it. A click goes
 * through Edit, which first raises an event so that the popup can open the editor, and then puts a
 * face part on a live copy of the player's avatar. When editing ends, the popup calls
 * KeepLastLook, which swaps the live view for a still picture. New colours are written into the
 * item itself, so the popup later claims the item as it was edited.
 */
using Engine.Drawing;
using Vyx2.Account;
using Vyx2.Assets;
using Vyx2.Avatars;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>One item that the player can claim. While he edits a face part, it is shown on his own avatar.</summary>
public sealed class VipItemCollectsRenderer : UILoadable
{
    public const string ID = "purchased_vip_item_preview";
    public const string ItemTemplateKey = "VIP_COLLECTS_ITEM_TEMPLATE";
    public const string ItemCollectsKey = "ITEM_COLLECTS_KEY";

    /// <summary>
    /// Also tells SetupUserAvatar after its await whether its stage is still the current one.
    /// </summary>
    private RenderTextureVisualizer? avatarStage;
    /// <summary>
    /// Owned by this renderer: it is destroyed when a newer picture replaces it and on disposal.
    /// </summary>
    private Texture? lastLook;

    public event Action<VipItemCollectsRenderer>? ColorButtonClicked;

    public event Action<VipItemCollectsRenderer>? FaceAdjustmentButtonClicked;

    public IItemCollect? CollectsItem => Parameters?.GetValueOrDefault(ItemCollectsKey) as IItemCollect;

    public VYXItemRelation? ItemRelation => Parameters?.GetValueOrDefault(ItemTemplateKey) as VYXItemRelation;

    private bool IsFacePart => ItemRelation!.TagIds.Any(tag => tag is ItemTags.Eyes or ItemTags.Nose or ItemTags.Mouth);

    private SnapshotController Snapshot => Part("pack-item-picture").GetOrAdd<SnapshotController>();

    private ImageRawUI AvatarPicture => Part<ImageRawUI>("pack-item-avatar");

    private ButtonUI ColorButton => Part<ButtonUI>("pack-item-colors");

    private ButtonUI FaceButton => Part<ButtonUI>("pack-item-face");

    public static Dictionary<string, object?> CreateParameters(VYXItemRelation item, IItemCollect collect) =>
        new() { [ItemTemplateKey] = item, [ItemCollectsKey] = collect };

    /// <summary>Shows or hides the edit buttons. Only those that suit the item are ever shown.</summary>
    public void SetButtonEnabled(bool active) => (ColorButton.Visible, FaceButton.Visible) = (active && ItemRelation!.DefaultColors.Count > 0, active && IsFacePart);

    /// <summary>
    /// The item keeps the colours for the claim, and the snapshot is redrawn to match.
    /// </summary>
    public void SetNewColors(IReadOnlyList<Color> colors)
    {
        ItemRelation!.Colors = colors;
        Snapshot.ForceUpdateColors(colors);
    }

    /// <summary>Closes the live view of the avatar, if there is one, and keeps a still picture of it as the item's picture.</summary>
    public void KeepLastLook()
    {
        // A picture is taken only if the avatar is on the stage. If its load has not finished, the
        // picture stays as it was and only the stage is removed.
        if (avatarStage.OrNull()?.GetRenderTexture() is { } live && avatarStage!.GetLoadedContent() is not null)
        {
            lastLook?.Destroy();
            AvatarPicture.SetTexture(lastLook = avatarStage.RenderCamera!.TakePicture(live.Width, live.Height));
        }

        DisposeAvatarPreview();
    }

    public void DisposeAvatarPreview()
    {
        avatarStage.OrNull()?.SceneObject.Destroy();
        // Clearing the field also makes a load that is still running give up, because its stage no
        // longer matches.
        avatarStage = null;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = ID;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Both parameters are needed for a claim, so the renderer closes before it touches the
        // picture or the buttons.
        if (ItemRelation is not { } item || CollectsItem is null)
        {
            Close();
            return;
        }

        Snapshot.LoadSnapshot(item.Snapshot!, item.Colors);
        // The event is read at the click and not here, so handlers that are added after this setup
        // are called too.
        ColorButton.Clicked += () => Edit(ColorButtonClicked);
        FaceButton.Clicked += () => Edit(FaceAdjustmentButtonClicked);
        SetButtonEnabled(true);
    }

    protected override void OnDisposed()
    {
        DisposeAvatarPreview();
        lastLook?.Destroy();
        base.OnDisposed();
    }

    /// <summary>
    /// The popup's handler runs first and enlarges the item. If CheckValidColor reopens the picker,
    /// it does not pass through here, so the live avatar stays as it is.
    /// </summary>
    private void Edit(Action<VipItemCollectsRenderer>? openEditor)
    {
        openEditor?.Invoke(this);
        if (IsFacePart)
            SetupUserAvatar().Detach("The player does not see the part on his own face");
    }

    private async Task SetupUserAvatar()
    {
        DisposeAvatarPreview();
        // The local keeps this call's own stage. If a second edit starts during the load, the
        // field points to the newer stage and the older call stops after its await.
        var stage = avatarStage = App.Resources.Load<Template>("templates/payments/face_stage").Instantiate().Get<RenderTextureVisualizer>()!;
        var own = await AvatarModelHelper.LoadModelFromProfileId(Current.Profile!.Id!, Lifetime, completeInventoryData: true);
        if (own is null || stage != avatarStage)
            return;

        // The changes go to a copy, so the loaded model keeps its items. The edited item is added
        // after the removal, so the removal cannot take it away.
        var model = own.Clone();
        model.RemoveTypes(AvatarContentConstants.Clothables);
        model.AddItem(ItemRelation as IVyxAvatarItemModel);
        var avatar = App.Resources.Load<Template>("templates/" + AvatarModelHelper.TEMPLATE_NAME).Instantiate();
        stage.SetContent(avatar);
        avatar.Get<SkeletalAvatarRenderer>()!.SetModel(model);
        AvatarPicture.SetTexture(stage.GetRenderTexture());
        AvatarPicture.Visible = true;
        // The snapshot is cleared only now, so the item stays visible while the avatar loads, and
        // also if no model is found.
        Snapshot.Reset();
    }
}
