/*
 * Draws one CastSlotModel and handles the clicks on it. RenderModel shows the slot and follows its
 * role's change event, so a new name or colour appears without another render. A click on the slot
 * selects the avatar of its role or, if there is no role, opens a friend selector, whose choice
 * AddFriend puts first into the movie and then into the slot. Removal goes through a confirmation
 * and empties both. The slot and the movie are separate data, so code that changes one here must
 * change the other too.
 */
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>A slot in the cast of a movie. It shows the avatar and its role, or lets the player choose a friend for it.</summary>
public sealed class CastSlotItemRenderer : ItemListRendererBase
{
    /// <summary>The open selector for friends, which all slots share, so that only one can be open.</summary>
    private static readonly StaticState<FriendAvatarSelector?> OpenSelector = new(() => null);

    private AvatarSnapshotUI avatarSnapshot = null!;
    private ButtonUI nameButton = null!;
    /// <summary>
    /// The role to whose OnChanged this renderer is subscribed. Assign it only through Follow, or
    /// the subscription to the former role is left behind.
    /// </summary>
    private AvatarMovieProperty? avatarMovieProperty;
    private ItemRendererStateControllerBase? stateController;

    public override float AspectRatio => 0.59f;

    private CastSlotModel Slot => (CastSlotModel)Model!;

    private static MovieEditor Editor => (MovieEditor)ArtBookEditor.Instance!;

    private static MovieViewer Viewer => Editor.Get<MovieViewer>()!;

    public override string GetResourceId() => "role_item_renderer";

    public override void SetModel(object model)
    {
        base.SetModel(model);
        stateController?.SetModel(Slot.ArtbookProfile);
    }

    public override void RenderModel()
    {
        // The controller exists only between SetupComponents and OnDisposed, so this also keeps
        // the component fields below from being used before they are set.
        if (stateController is null)
            return;

        Follow(Slot.AvatarMovieProperty);
        if (Slot.ArtbookProfile is { } profile)
            avatarSnapshot.Show(profile.Profile);
        else
            avatarSnapshot.Clean();
        GetComponentByName<UIBase>("Free")!.Visible = Slot.Avatar is null;
        UpdateName();
    }

    public override void Reset()
    {
        stateController?.ResetUI();
        base.Reset();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        avatarSnapshot = GetComponentByName<AvatarSnapshotUI>("AvatarSnapshot")!;
        nameButton = GetComponentByName<ButtonUI>("RoleNameButton")!;
        var (removeUnselected, removeSelected) = (GetComponentByName<ButtonUI>("RemoveButton_Unselected")!, GetComponentByName<ButtonUI>("RemoveButton_Selected")!);
        stateController = new ItemRendererStateControllerBase(
            GetComponentByName<ContainerUI>("ContentContainer")!, GetComponentByName<ImageUI>("Outline Selected")!.SceneObject, GetComponentByName<ImageUI>("Outline Deselected")!.SceneObject);
        // The two remove buttons belong to different states of the item but do the same thing.
        stateController.EnableSceneObjectWhenIsUsing(removeUnselected.SceneObject);
        stateController.EnableSceneObjectWhenSelected(removeSelected.SceneObject);
        GetComponentByName<ButtonUI>("MainButton")!.Clicked += MainButtonClicked;
        nameButton.Clicked += NameButtonClicked;
        removeUnselected.Clicked += RemoveAvatar;
        removeSelected.Clicked += RemoveAvatar;
    }

    protected override void OnDisposed()
    {
        // The role belongs to the movie and can outlive this renderer, so the subscription must
        // end here.
        Follow(null);
        CloseSelector();
        stateController?.OnDestroy();
        stateController = null;
        base.OnDisposed();
    }

    private static void CloseSelector()
    {
        OpenSelector.Value?.Dispose();
        OpenSelector.Value = null;
    }

    private void Follow(AvatarMovieProperty? role)
    {
        // Rendering the same role again must not add a second subscription.
        if (role == avatarMovieProperty)
            return;

        // The former role has to be left before the field changes, because afterwards it can't be
        // reached from here and would go on calling UpdateName.
        avatarMovieProperty?.OnChanged -= UpdateName;
        avatarMovieProperty = role;
        avatarMovieProperty?.OnChanged += UpdateName;
    }

    private void UpdateName()
    {
        // A free slot has no role, so its name button is hidden, with its text and colour reset
        // for the next use.
        nameButton.Visible = avatarMovieProperty is not null;
        nameButton.SetText(avatarMovieProperty?.AvatarActorName ?? "");
        nameButton.Background.Image.Color = avatarMovieProperty?.Color ?? Color.White;
    }

    private void MainButtonClicked()
    {
        // The click selects this role's own avatar, since one friend can play several roles.
        if (avatarMovieProperty is { } role)
        {
            // The role may have no avatar in the viewer; then the click does nothing, and no
            // selector opens either.
            if (Viewer.GetAvatarElementFromAvatarProperty(role) is { } avatar)
                ArtbookShopController.Instance!.Select(avatar);
            return;
        }

        // While any slot has the selector open, clicks on free slots are ignored.
        if (OpenSelector.Value is not null)
            return;

        // The player's own avatar is only offered if he has removed it from the movie.
        var selector = OpenSelector.Value = new FriendAvatarSelector(includesSelf: !Viewer.GetActorProfileIds().Contains(Current.Profile!.Id));
        selector.OnAvatarSelected += friend => AddFriend(friend).Detach("A friend did not join a movie");
        selector.OnCancelled += CloseSelector;
    }

    /// <summary>Adds a friend's avatar and puts it into the slot. The slot stays free if the movie is full or the friend has no avatar.</summary>
    private async Task AddFriend(Profile friend)
    {
        // The selector closes before the wait below, so another slot can open one while this
        // avatar is still being added.
        CloseSelector();
        // The renderer may be given another slot during the wait. The local variable makes sure
        // that the avatar goes into the slot that was clicked.
        var slot = Slot;
        var profile = ArtbookProfileDataProvider.CreateProfile(friend);
        if (await ArtbookShopController.Instance!.AnswerClick(profile, forceSelect: false) is not AvatarElement avatar)
            return;

        var role = Viewer.GetOrCreateAvatarMovieProperty(avatar.Id);
        // The index is stored with the role, so that CastListDataProvider puts the avatar into the
        // same slot when it builds the list anew.
        role.CastSlotIndex = slot.SlotIndex;
        (slot.Avatar, slot.AvatarMovieProperty) = (avatar.GetModel(), role);
        // The slot has its new data in any case, but the renderer takes it up only if it is alive
        // and still shows that slot.
        if (this.IsAlive() && Model == slot)
            SetModel(slot);
    }

    private void NameButtonClicked()
    {
        // The role alone is not enough, since the event also carries the avatar's profile and
        // element id.
        if (avatarMovieProperty is { } role && Viewer.GetAvatarElementFromAvatarProperty(role) is { } avatar)
            EventBus.Instance.Publish(new CastListEvent(CastListEventType.ClickedCastSlotNameButton) { AvatarProfileId = avatar.GetAvatarProfileId(), AvatarMovieProperty = role, ElementId = avatar.Id });
    }

    private void RemoveAvatar() => AskAndRemove(Slot).Detach("An avatar could not be taken out of a movie");

    /// <summary>Asks for confirmation, and then removes the avatar with everything that it does and says in the movie.</summary>
    private async Task AskAndRemove(CastSlotModel slot)
    {
        // Only an answer of true goes on; anything else leaves the movie and the slot as they are.
        if (await GenericPopupBuilder.Create().WithBody("VYX2_MOVIE_DELETEACTOR").Ask("YES", "NO", Lifetime) != true)
            return;

        // The role is read after the answer, so it is the slot's present one. The slot is emptied
        // even if the viewer no longer finds the avatar.
        if (slot.AvatarMovieProperty is { } role && Viewer.GetAvatarElementFromAvatarProperty(role) is { } avatar)
            Editor.RemoveElementFromMovie(avatar);
        (slot.Avatar, slot.AvatarMovieProperty) = (null, null);
        if (Model == slot)
            SetModel(slot);
    }
}
