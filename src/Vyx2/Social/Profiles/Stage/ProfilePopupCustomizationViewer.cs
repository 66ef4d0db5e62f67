/*
 * Puts the elements of a document on a profile's stage, at most one of a kind. Init empties the
 * stage, loads the avatar and connects the render texture; until the avatar is there, arriving
 * elements are thrown away. OnElementLoaded finds the kind of an element and calls the matching
 * Set method. The Set methods go through Replace, which keeps the record of what is shown, and
 * then update the avatar controller, the background image or the skeletal renderer. On the
 * player's own profile two events from the event bus are handled as well, until Dispose.
 */
using System.Numerics;
using Engine.Skeletons;
using Engine.UI;
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Social;

/// <summary>The stage of a profile. It shows the player's avatar with at most one mood, emote, background, pet and hand-held item.</summary>
public sealed partial class ProfilePopupCustomizationViewer : UGCViewer, IDisposable
{
    /// <summary>
    /// Compared with the height in the pet's skeleton data: 401 puts the pet behind the avatar, 400
    /// still leaves it in front.
    /// </summary>
    private const int PetHeightToGoBehind = 400;
    private const string LooksShop = "shop_vyx2_looks";
    private const string DefaultMood = "default";

    /// <summary>The elements on the stage, by the tag of their kind. The second dictionary contains the models that were saved last.</summary>
    private readonly Dictionary<string, UGCElement> shown = [];

    /// <summary>
    /// Replacing an element on the stage does not touch this dictionary. It changes when all
    /// elements have loaded, when a default is created and on Dispose.
    /// </summary>
    private readonly Dictionary<string, UGCElementModel> originals = [];
    private readonly ProfileSkeletalPreviewRenderer skeletalPreviewRenderer = new();
    private ProfilePopup popup = null!;
    private RectTransform shopContainer = null!;
    /// <summary>
    /// Null until Init has loaded the avatar, and again after Dispose. OnElementLoaded takes null
    /// as the sign that there is no stage for an element.
    /// </summary>
    private AvatarController? avatarController;
    private CancellationToken token;

    public Vector3 PetFrontPos { get; set; } = new(-0.15f, -0.15f, -0.15f);

    public Vector3 PetBehindPos { get; set; } = new(0f, 0.15f, 0.15f);

    public RawImage BackgroundImage { get; set; } = null!;

    public RawImage SkeletalRenderer { get; set; } = null!;

    public UGCModelFactory Factory { get; set; } = null!;

    private static int StageLayer => App.Layers.Number(LayerNames.ProfilePopup);

    public override string GetUgcType() => UGCTypeStrings.ProfilePopup;

    /// <summary>Shows the avatar on an empty stage until the token is cancelled. Can be called again after <see cref="Dispose"/>.</summary>
    public async Task Init(string profileId, ProfilePopup profilePopupLoadable, RectTransform shopContainer, CancellationToken token)
    {
        popup = profilePopupLoadable;
        this.shopContainer = shopContainer;
        this.token = token;
        (Id, IsEdited) = (null, false);
        SkeletalRenderer.SceneObject.SetActive(false);
        BackgroundImage.SceneObject.SetActive(false);
        await SetModel(new UGCModel { Elements = [] }, token);

        var avatarModel = await AvatarModelHelper.LoadModelFromProfileId(profileId, token, completeInventoryData: true);
        // This creates the scene that SetAvatar and GetTexture use, so it must come before both.
        skeletalPreviewRenderer.Init("SkeletalRenderToTextureScene");
        var avatar = App.Resources.Load<SceneObject>($"templates/{AvatarModelHelper.TEMPLATE_NAME}").Instantiate();
        avatar.Name = "AvatarSnapshotRenderer";
        avatarController = avatar.Get<AvatarController>();
        avatar.Get<SkeletalAvatarRenderer>()!.SetModel(avatarModel);
        skeletalPreviewRenderer.SetAvatar(avatar, StageLayer, Vector3.One, Vector3.Zero);
        SkeletalRenderer.Texture = skeletalPreviewRenderer.GetTexture();
        SkeletalRenderer.SceneObject.SetActive(true);

        // The events concern changes to the player's own stage, so another player's profile is
        // left without handlers.
        if (!popup.IsMyProfile())
            return;

        EventBus.Instance.BindToEvent<ProfilePopupCustomizationEvent>(HandleProfilePopupCustomizationEvent);
        EventBus.Instance.BindToEvent<PurchaseSuccessEvent>(OnItemsPurchased);
    }

    /// <summary>Adds the default mood and background if the stage has none.</summary>
    public async Task CreateDefaultElements(CancellationToken token)
    {
        if (shown.ContainsKey(ItemTags.Mood) && shown.ContainsKey(ItemTags.Background))
            return;

        // Asks for one page of at most 100 free listings. A mood or background beyond that page is
        // not considered.
        var shop = await Services.Require<IManagedShopService>().LookUpShop(LooksShop, gameId: null, token);
        var listings = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, [ItemTags.Free], page: 1, pageSize: 100, token);
        var items = listings.OfType<VYXItemRelation>().ToList();
        // True sorts before false, so the mood whose asset is "default" comes first. Without it
        // the sort, which is stable, leaves the first free mood of the listing in front. The stage
        // is checked again because it may have gained a mood during the requests.
        if (!shown.ContainsKey(ItemTags.Mood) && items.OfType<MoodItemRelation>().OrderByDescending(item => item.Asset == DefaultMood).FirstOrDefault() is { } mood)
            await CreateOriginal(ItemTags.Mood, new MoodElementModel(UGCElementType.Mood) { Model = mood, GraphicsKey = mood.Asset });
        if (!shown.ContainsKey(ItemTags.Background) && items.Find(item => item.HasTagId(ItemTags.Background)) is { } background)
            await CreateOriginal(ItemTags.Background, new SpriteElementModel(UGCElementType.Sprite) { Model = background, GraphicsKey = background.Asset });

        Task CreateOriginal(string kind, UGCElementModel original)
        {
            // After a cancellation nothing may be written to the originals, which Dispose may have
            // cleared already.
            token.ThrowIfCancellationRequested();
            // The model is entered among the originals before its element is created, so a default
            // counts as saved and not as a change by the player.
            return CreateElement(originals[kind] = original, token);
        }
    }

    public void SetMood(MoodElement? mood)
    {
        Replace(ItemTags.Mood, mood);
        // Without a mood the controller gets null as the key.
        avatarController?.SetMood((mood?.GetModel() as MoodElementModel)?.GraphicsKey);
    }

    public void SetEmote(EmoteElement? emote)
    {
        Replace(ItemTags.Emote, emote);
        // An emote without a graphics key is treated like no emote: the avatar goes back to its
        // idle state.
        if (emote?.GetModel() is EmoteElementModel { GraphicsKey: { Length: > 0 } name })
            avatarController?.TriggerEmote(name, looped: true, randomTimeScale: false);
        else
            avatarController?.SetIdleState();
    }

    public void SetBackground(SpriteElement? background)
    {
        Replace(ItemTags.Background, background);
        // The picture is shown by BackgroundImage, not by the element, whose own object is hidden
        // at the end. A picture of 1024 by 512 gives the fitter a ratio of 2; the cast to float
        // keeps fractions that an integer division would lose.
        BackgroundImage.Texture = background?.GetTexture();
        BackgroundImage.SceneObject.SetActive(BackgroundImage.Texture is not null);

        // Backgrounds of pages are square.
        if (BackgroundImage.Texture is { } picture)
            BackgroundImage.Get<AspectFitter>()?.Ratio = (float)picture.Width / picture.Height;
        background?.SceneObject.SetActive(false);
    }

    /// <summary>
    /// Expects the body as the first child of the element. A successful call moves it from there
    /// into the renderer's container, so the element no longer holds it.
    /// </summary>
    public void SetPet(PropAs2DElement? pet)
    {
        Replace(ItemTags.Pet, pet);
        // The former body hangs in the renderer's container and not below its element, so it has
        // to be destroyed separately from the element that Replace removes.
        skeletalPreviewRenderer.RemovePet();
        if (pet is null)
            return;

        if (pet.Transform.Children.FirstOrDefault()?.SceneObject is not { } body || body.GetInChildren<SkeletonAnimator>(includeInactive: true) is not { } animator)
        {
            Report.Error("ProfilePopupCustomizationViewer: Tried to add a pet that has no animation!");
            // Replace has already recorded the unusable pet. The call with null takes it off the
            // stage again and ends at the null check above.
            SetPet(null);
            return;
        }

        body.Transform.LocalRotation = Quaternion.Identity;
        // The renderer moves everything in the container to the centre before it applies this
        // offset. That does not disturb the avatar, since Init placed it with a zero offset.
        skeletalPreviewRenderer.SetPet(body, StageLayer, Vector3.One, animator.Skeleton.Data.Height > PetHeightToGoBehind ? PetBehindPos : PetFrontPos);
    }

    /// <summary>Puts an item into the avatar's hand. If the avatar already holds it, the hand becomes empty.</summary>
    public void SetCarriable(CarriableElement? carriable)
    {
        // Must come before Replace, which would record the new item and so make this comparison
        // true for any item.
        if (carriable == shown.GetValueOrDefault(ItemTags.Handheld))
            carriable = null;

        Replace(ItemTags.Handheld, carriable);
        var held = carriable?.GetModel() as CarriableElementModel;
        if (held is { GraphicsKey: { Length: > 0 } name })
            avatarController?.SetCarriable(name, held.AnimationType, timeRemaining: -1f, loop: true);
        else
            avatarController?.UnsetCarriable();
        popup.OnProfileCustomizationCarriableSelected(held);
    }

    public void Dispose()
    {
        EventBus.Instance.UnbindFromEvent<ProfilePopupCustomizationEvent>(HandleProfilePopupCustomizationEvent);
        EventBus.Instance.UnbindFromEvent<PurchaseSuccessEvent>(OnItemsPurchased);
        skeletalPreviewRenderer.Dispose();
        // Elements that finish loading from now on are removed by OnElementLoaded instead of being
        // put on a closed stage.
        avatarController = null;
        shown.Clear();
        originals.Clear();
    }

    /// <summary>Does not register this viewer as the scene's, for which quests look.</summary>
    protected override void OnAwake()
    {
    }

    /// <summary>Creates only elements that belong on a stage. Another player's document may contain anything, even unfiltered texts.</summary>
    protected override Task PopulateFromModel(CancellationToken token)
    {
        // DistinctBy keeps the first element of a kind: two sprites and an element of an unknown
        // type leave just the first sprite. A missing list becomes an empty one.
        model!.Elements = [.. (model.Elements ?? []).Where(element => KindOf(element) is not null).DistinctBy(KindOf)];
        return base.PopulateFromModel(token);
    }

    protected override void OnElementLoaded(UGCElement element)
    {
        if (avatarController is null)
        {
            RemoveElement(element);
            return;
        }

        switch (KindOf(element.GetModel()))
        {
            case ItemTags.Mood:
                SetMood(element as MoodElement);
                break;
            case ItemTags.Emote:
                SetEmote(element as EmoteElement);
                break;
            case ItemTags.Background:
                SetBackground(element as SpriteElement);
                break;
            case ItemTags.Pet:
                SetPet(element as PropAs2DElement);
                break;
            case ItemTags.Handheld:
                SetCarriable(element as CarriableElement);
                break;
        }
    }

    protected override void OnAllElementsLoaded() => RememberOriginals();

    private void RememberOriginals()
    {
        // Cleared first, so that a kind that has left the stage does not keep its old model.
        originals.Clear();
        foreach (var (kind, element) in shown)
            originals[kind] = element.GetModel()!;
    }

    /// <summary>
    /// Null means that the element has no place on the stage. Both types of pet share one tag, so
    /// they replace each other.
    /// </summary>
    private static string? KindOf(UGCElementModel? element) => element?.Type switch
    {
        UGCElementType.Mood => ItemTags.Mood,
        UGCElementType.Emote => ItemTags.Emote,
        UGCElementType.Sprite => ItemTags.Background,
        UGCElementType.PropAs2DElement or UGCElementType.ColorablePropAs2D => ItemTags.Pet,
        UGCElementType.Carriable => ItemTags.Handheld,
        _ => null,
    };

    /// <summary>
    /// Makes an element the only one of its kind, or leaves the kind empty if it is null. Setting
    /// the same element again must not remove it, hence the comparison with the former one.
    /// </summary>
    private void Replace(string kind, UGCElement? element)
    {
        if (shown.Remove(kind, out var former) && former != element)
            RemoveElement(former);
        if (element is not null)
            shown[kind] = element;
    }
}
