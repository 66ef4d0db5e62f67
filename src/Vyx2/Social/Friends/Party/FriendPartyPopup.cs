/*
 * Builds the celebration popup from the friend, the label and the flag that Open stores as
 * parameters. SetupComponents reads them back to choose badge and text, fill both avatars and
 * connect the buttons. One button closes the popup, the other also opens a chat with the friend.
 * If the friend cannot be written to, LeaveOnlyHooray removes the second button.
 */
using Engine.Animation;
using Vyx2.Account;
using Vyx2.Rewards;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows the user beside the player who has accepted his request.</summary>
public sealed class FriendPartyPopup : UILoadable
{
    private const string FriendKey = "friend";
    private const string LabelKey = "label";
    private const string CanBeWrittenToKey = "canBeWrittenTo";

    /// <summary>
    /// Works only if the popup was created through Open, which stores the profile under this key.
    /// </summary>
    private Profile Friend => (Profile)Parameters![FriendKey]!;

    public static FriendPartyPopup Open(Profile friend, string? label, bool canBeWrittenTo) => Managers.UIManager.Open<FriendPartyPopup>(
        nameof(UIConfig.FixedLayers.Front), parameters: new() { [FriendKey] = friend, [LabelKey] = label, [CanBeWrittenToKey] = canBeWrittenTo });

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "friend_party_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // A null, empty or unknown label falls through to the last arm and celebrates a plain
        // friendship.
        var (badge, text) = Parameters![LabelKey] switch
        {
            FriendLabels.BestFriends => ("icons/icon_best_friend", "VYX2_FRIENDPARTY_BESTFRIENDS"),
            FriendLabels.SweetHearts => ("icons/icon_sweetheart", "VYX2_FRIENDPARTY_SWEETHEARTS"),
            _ => ("icons/icon_heart", "VYX2_FRIENDPARTY_FRIENDS"),
        };
        Part<DynamicImageUI>("party-badge").Load(badge);
        Part<TextUI>("party-yes").SetLocalizeKey("VYX2_FRIENDPARTY_YES_{0}", [Friend.Name]);
        Part<TextUI>("party-now").SetLocalizeKey(text);
        Part<AvatarSnapshotUI>("party-self").Show(Current.Profile!);
        Part<AvatarSnapshotUI>("party-friend").Show(Friend);
        this.OnClick("party-hooray", Close);
        this.OnClick("party-write", Write);
        // The parameter is an untyped object, so the pattern checks type and value together. Only
        // a stored false hides the button.
        if (Parameters[CanBeWrittenToKey] is false)
            LeaveOnlyHooray();
        SceneObject.AddComponent<Animator>().Controller = App.Resources.Load<AnimatorController>("config/animators/FriendParty");
        // The particles load on their own while the popup is already usable, and a failure costs
        // no more than the confetti.
        OpenGiftPopupBase.LoadParticles(OpenGiftPopupBase.BurstParticleKey, Part("party-burst").Transform, play: true, Lifetime)
            .Detach("There is no confetti for a new friend");
    }

    /// <summary>
    /// Sets the X of the remaining button to 0, so that it does not keep its place beside a gap.
    /// Its Y stays as laid out.
    /// </summary>
    private void LeaveOnlyHooray()
    {
        Part("party-write").Visible = false;
        var hooray = Part("party-hooray").RectTransform;
        hooray.AnchoredPosition = hooray.AnchoredPosition with { X = 0f };
    }

    private void Write()
    {
        Close();
        new OpenChatCommand(EventBus.Instance, Friend).Execute();
    }
}
