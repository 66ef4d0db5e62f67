using System.Diagnostics.CodeAnalysis;
using Engine.Drawing;
using Engine.Skeletons;
using Zephra.Avatars;
using static Vyx2.Avatars.SkeletalAvatarConstants;

namespace Vyx2.Avatars;

/// <summary>
/// Draws a <see cref="VyxAvatarModel"/> on the skeleton of its object. Changes appear together once everything they need has
/// loaded, so that the avatar is never seen half dressed.
/// </summary>
public sealed partial class SkeletalAvatarRenderer : AvatarRenderer<IVyxAvatarItemModel>
{
    private SkeletonRenderer meshRenderer = null!;
    private SkeletalAnimationController? animationController;
    private bool isSkinDirty;
    private bool isSkinColorDirty;
    private bool isAnimationDirty;
    private bool isFaceDirty;
    private bool isDestroyed;
    private bool isInQueue;

    /// <summary>Raised when all changes are complete. The last step is always the adjustment of the face.</summary>
    public event EventHandler? AllItemsEquippedAndReady;

    /// <summary>Raised once, when the avatar becomes visible.</summary>
    public event Action<SkeletalAvatarRenderer>? SkinReady;

    /// <summary>The default parts and colours for each gender.</summary>
    public List<SkeletalSkinSettings> SkinOrder { get; set; } = [];

    /// <summary>Whether to combine all items into one texture. Drawing is faster then, but each change needs a rebuild.</summary>
    public bool BakeSkin { get; set; }

    /// <summary>Whether to combine the layers while nothing about the avatar changes. Unlike with <see cref="BakeSkin"/>, colours still change at once.</summary>
    public bool MergesAtRest { get; set; }

    /// <summary>Whether to use a smaller and coarser texture, which is sufficient for one avatar among many.</summary>
    public bool ForCrowds { get; set; }

    public string NormalShader { get; set; } = "Avatar/Normal";

    public string TransparentShader { get; set; } = "Avatar/Transparent";

    public string FillShader { get; set; } = "Avatar/Fill";

    public bool UsedBakingLastTimeUpdated { get; private set; }

    public bool AvatarHasUpdatedSkinOnce { get; private set; }

    private VyxAvatarModel? Model => Collection as VyxAvatarModel;

    public bool IsDirty() => isSkinDirty || isSkinColorDirty || isAnimationDirty || isFaceDirty;

    public Skeleton GetSkeleton() => SceneObject.Get<SkeletonAnimator>()!.Skeleton;

    public Skin? GetCharacterSkin() => character?.Skin;

    /// <summary>Returns the skin colour and the nail colour; null without a model.</summary>
    public IReadOnlyList<Color>? GetSkinColors() => Model is { } model ? [model.SkinColor, model.NailColor] : null;

    public override void SetModel(object? model)
    {
        if (model == Collection)
            return;

        StopFollowingBody();
        base.SetModel(model as VyxAvatarModel);
        if (Model is not { } next)
            return;

        next.GenderChanged += OnGenderChanged;
        next.SkinColorChanged += OnSkinColorChanged;
        OnGenderChanged(next);
    }

    /// <summary>Returns false if the avatar is not visible yet. The same applies to the next two methods.</summary>
    public bool TrySwitchToNormalMaterial([NotNullWhen(true)] out Material? material) => TrySwitchTo(NormalShader, out material);

    public bool TrySwitchToTransparentMaterial([NotNullWhen(true)] out Material? material) => TrySwitchTo(TransparentShader, out material);

    public bool TrySwitchToFillMaterial([NotNullWhen(true)] out Material? material) => TrySwitchTo(FillShader, out material);

    public SkeletalAddedData AddAsset(SkeletalJsonAsset asset)
    {
        if (asset.SlotGroups is not null)
            return GetSkeleton().Merge(asset);

        Report.Error(asset.Name + " does not contain any slot groups");
        return new SkeletalAddedData();
    }

    public void RemoveAsset(SkeletalAddedData added) => GetSkeleton().Remove(added);

    protected override void OnAwake()
    {
        meshRenderer = SceneObject.Get<SkeletonRenderer>()!;
        meshRenderer.Enabled = false;
        animationController = SceneObject.Get<SkeletalAnimationController>();
        animationController?.OnSkinUpdated += _ => isAnimationDirty = true;

        var groups = GetSkeleton().SlotGroups;
        groups.AddGroup(SlotGroupLeftEye, SlotGroupStatesEyes);
        groups.AddGroup(SlotGroupRightEye, SlotGroupStatesEyes);
        groups.AddGroup(SlotGroupMouth, SlotGroupStatesMouth);
    }

    protected override void OnLateUpdate()
    {
        if (!IsDirty() || CountToLoad != 0 || Model is not { } model)
            return;

        if (isSkinColorDirty)
            ColorAllSkinColorSlots();
        if (isSkinDirty && BakeSkin)
            ProcessInTurn().Detach("An avatar could not be dressed");
        else if (isSkinDirty)
            ProcessNewSkin(model);
        else if (isAnimationDirty)
            UpdateSkin();
        else if (isFaceDirty)
            SetAdjustableFaceParts();
    }

    protected override void OnDestroyed()
    {
        isDestroyed = true;
        building?.Cancel();
        foreach (var item in itemsToAdd.Values.Concat(wornItems.Values))
            item.Dispose();
        merging?.Cancel();
        merged?.Dispose();
        character?.Dispose();
        character = null;
        StopFollowingBody();
        base.OnDestroyed();
    }

    /// <summary>Rebuilds the skin when it is this avatar's turn. A crowd that enters at once is spread over several frames.</summary>
    private async Task ProcessInTurn()
    {
        if (isInQueue)
            return;

        isInQueue = true;
        await App.Loop.Turn(Lifetime);
        isInQueue = false;
        if (isSkinDirty)
            RefreshSkin();
    }

    private void StopFollowingBody()
    {
        Model?.GenderChanged -= OnGenderChanged;
        Model?.SkinColorChanged -= OnSkinColorChanged;
    }

    private void OnGenderChanged(VyxAvatarModel model)
    {
        foreach (var setting in currentSkinSettings?.DefaultAssets ?? [])
            RemoveItem(setting.Asset.Name);
        currentSkinSettings = SkinOrder.Find(settings => settings.SkinName == model.Gender) ?? SkinOrder.FirstOrDefault();
        isSkinDirty = true;
    }

    private void OnSkinColorChanged(VyxAvatarModel model) => (isSkinColorDirty, isSkinDirty) = (true, isSkinDirty || BakeSkin);

    /// <summary>Changes the shader of the renderer's own material, so that the effect remains when the avatar changes clothes.</summary>
    private bool TrySwitchTo(string shader, [NotNullWhen(true)] out Material? material)
    {
        material = character is null ? null : meshRenderer.Material;
        material?.Shader = shader;
        return material is not null;
    }

    private void SetAdjustableFaceParts()
    {
        isFaceDirty = false;
        GetSkeleton().SetToSetupPose();
        animationController?.UpdateAnimationState();
        if (Model is not { } model)
            return;

        FaceAdjustments.Apply(GetSkeleton(), model);
        AllItemsEquippedAndReady?.Invoke(this, EventArgs.Empty);
    }
}
