/*
 * Draws one player in the friend selector and publishes a click event when he is chosen.
 * SetupComponents finds the parts of the cell, and RenderModel fills them from the current model.
 * Whether the player has an avatar here is only known after an asynchronous lookup, which then
 * greys out the cell and blocks its clicks. Each render cancels the lookup of the one before,
 * because a cell can be given another model.
 */
using Vyx2.Avatars;
using Vyx2.Hud;
using Vyx2.Social;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The cell of a player. If he has no avatar in this game, the cell is greyed out and cannot be chosen.</summary>
public class FriendAvatarSelectorRenderer : ItemListRendererBase
{
    private TextUI normalNameTextfield = null!;
    private TextUI vipNameTextfield = null!;
    private AvatarSnapshotUI? snapshot;
    private VipBadge vipBadge = null!;
    private ImageUI greyedOutImage = null!;
    private CancellationTokenSource? lookup;

    public virtual Profile? Profile => Model as Profile;

    public override float AspectRatio => 0.84f;

    protected bool AvatarIsFromAnotherGame { get; private set; }

    public override string GetResourceId() => "ugc_shop_user_item_renderer";

    public override void RenderModel()
    {
        // SetupComponents assigns the snapshot last, so a snapshot that is not null means the
        // other parts are ready too.
        if (snapshot is null || Profile is not { } profile)
            return;

        // Removes the grey left by an earlier model. The cell can be chosen until the new lookup
        // finds no avatar.
        ShowGreyedOut(false);
        vipNameTextfield.Visible = profile.IsMember;
        normalNameTextfield.Visible = !profile.IsMember;
        (profile.IsMember ? vipNameTextfield : normalNameTextfield).SetValueOverride(profile.Name);
        snapshot.Clean();
        snapshot.Show(profile);
        vipBadge.UpdateStatus(profile.IsMember);
        // Asks the lookup for the previous model to stop, since its answer would grey out the
        // wrong player.
        lookup?.Cancel();
        lookup = new CancellationTokenSource();
        DisableIfAvatarIsFromAnotherGame(profile, lookup.Token).Detach("It is not known whether a friend has an avatar of this game");
    }

    protected virtual void DispatchClickEvent()
    {
        if (!AvatarIsFromAnotherGame)
            EventBus.Instance.Publish(new FriendAvatarSelectorClickedEvent(this));
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        (normalNameTextfield, vipNameTextfield) = (GetComponentByName<TextUI>("Name Text")!, GetComponentByName<TextUI>("Name Text VIP")!);
        greyedOutImage = GetComponentByName<ImageUI>("GreyedOut Image")!;
        vipBadge = UIFactory.CreateVipBadge(GetComponentByName<ContainerUI>("VIP badge")!.RectTransform, DontDestroy);
        GetComponentByName<ButtonUI>("Button")!.Clicked += DispatchClickEvent;
        snapshot = GetComponentByName<AvatarSnapshotUI>("AvatarSnapshot");
    }

    protected override void OnDisposed()
    {
        lookup?.Cancel();
        base.OnDisposed();
    }

    /// <summary>
    /// Sets the flag and the image in one step, so the look of the cell and its reaction to clicks
    /// always agree.
    /// </summary>
    private void ShowGreyedOut(bool isGrey) => greyedOutImage.SceneObject.SetActive(AvatarIsFromAnotherGame = isGrey);

    private async Task DisableIfAvatarIsFromAnotherGame(Profile profile, CancellationToken token)
    {
        var avatar = await AvatarModelHelper.LoadModelFromProfileId(profile.Id!, token, completeInventoryData: true);
        // Only a null result greys out the cell. If the lookup throws, this line is not reached
        // and the cell stays as it was.
        ShowGreyedOut(avatar is null);
    }
}
