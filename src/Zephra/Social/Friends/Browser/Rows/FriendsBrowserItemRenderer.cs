/*
 * Shows one player in a row that can be given another player later. SetModel deregisters the row
 * from the status controller, registers it again for the new profile and binds name, level and
 * avatar; OnProfileChanged then passes the profile to the child components. Changes of membership
 * and level also arrive through RenderVip and RenderProgression, for which the row is registered.
 * Reset and OnRemoved end the registration.
 */
using Engine.Text;
using Engine.UI;
using Zephra.Rewards;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A row that shows a player and updates when his profile changes.</summary>
public class FriendsBrowserItemRenderer : ZephraItemRenderer<Profile>, IObjectItemRenderer, IMembershipStatusRenderer, IProgressionRenderer
{
    /// <summary>
    /// Null until the first SetModel and after Reset.
    /// </summary>
    private Profile? profile;

    [Authored]
    protected RelationshipComponent RelationshipComponent { get; private set; } = null!;

    [Authored]
    private AvatarSnapshot AvatarSnapshot { get; set; } = null!;

    [Authored]
    private TextGraphic UserName { get; set; } = null!;

    [Authored]
    private TextGraphic VipUserName { get; set; } = null!;

    [Authored]
    private TextGraphic Level { get; set; } = null!;

    [Authored]
    private SceneObject VipMembershipBadge { get; set; } = null!;

    [Authored]
    private SceneObject VipBackground { get; set; } = null!;

    [Authored]
    private SceneObject Background { get; set; } = null!;

    [Authored]
    private Button MainButton { get; set; } = null!;

    [Authored]
    private OnlineStatusComponent OnlineStatus { get; set; } = null!;

    private static ProfileStatusRenderController Statuses => ProfileStatusRenderController.Instance;

    /// <summary>
    /// Counts only labels without an open request, so one that was asked for but not answered does
    /// not match. A profile without a label list gives false.
    /// </summary>
    public static bool IsLabelMatch(Profile profile, string labelType) =>
        profile.LabelRelationObjects?.Exists(label => label.Label == labelType && label.SpecialRelationRequestState == SpecialRelationRequest.None) == true;

    /// <summary>
    /// Entries arrive here as plain objects and go through ShowEntry, so that a subclass can unwrap
    /// entries that are not profiles.
    /// </summary>
    void IItemRenderer<object>.SetModel(object model) => ShowEntry(model);

    public sealed override void SetModel(Profile model)
    {
        // Keeps the existing bindings if the player stays the same. Reset clears the field, so
        // after it the same player is bound anew.
        if (model == profile)
            return;

        // Has to come before the field changes, so that GetProfileId still gives the id under
        // which the row was registered.
        Deregister();
        profile = model;
        base.SetModel(model);
        // The row is registered once for each interface, and the casts choose which one is meant.
        Statuses.RegisterRenderer((IMembershipStatusRenderer)this);
        Statuses.RegisterRenderer((IProgressionRenderer)this);
        // Both texts get the name, because RenderVip only switches which of them is visible.
        // Escaping makes markup in a name appear as plain text.
        Bind(nameof(model.Name)).To(() => UserName.Text = VipUserName.Text = RichText.Escape(model.Name ?? ""));
        // A level below 1 is shown as 1.
        Bind(nameof(model.Level)).To(() => Level.Text = Math.Max(1, model.Level).ToString());
        Bind(nameof(model.SnapshotFaceResourcePath)).To(() => AvatarSnapshot.Show(model));
        OnProfileChanged(model);
    }

    public override void Reset()
    {
        Deregister();
        profile = null;
        base.Reset();
    }

    public string? GetProfileId() => profile?.Id;

    public void RenderVip(Membership? membership)
    {
        // A missing membership counts as no VIP. The VIP objects and the normal ones are switched
        // in opposition, so that exactly one name and one background are visible.
        var isVip = membership?.IsMember() == true;
        VipMembershipBadge.SetActive(isVip);
        VipUserName.SceneObject.SetActive(isVip);
        VipBackground.SetActive(isVip);
        UserName.SceneObject.SetActive(!isVip);
        Background.SetActive(!isVip);
    }

    public void RenderProgression(ExperienceData progression)
    {
        // A level of 0 or less is ignored, so the text that the binding wrote remains.
        if (progression.Level > 0)
            Level.Text = progression.Level.ToString();
    }

    /// <summary>Shows an entry of the list. Override it for lists that do not contain profiles.</summary>
    protected virtual void ShowEntry(object entry) => SetModel((Profile)entry);

    /// <summary>Called when the row shows another player. Bindings that are created here end when the player changes again.</summary>
    protected virtual void OnProfileChanged(Profile shown)
    {
        OnlineStatus.SetModel(shown);
        RelationshipComponent.SetModel(shown);
        if (shown.IsMember)
            RenderVip(shown.Membership);
    }

    /// <summary>
    /// The lambda reads the profile at the time of the click, so one handler serves every player
    /// that the row shows. An empty row sends an empty id.
    /// </summary>
    protected override void OnCreated() => MainButton.Clicked.Add(() => OnClicked(new ItemRendererEventArgs(profile?.Id ?? "", "open")));

    protected override void OnRemoved()
    {
        Deregister();
        base.OnRemoved();
    }

    /// <summary>
    /// Also runs when nothing is registered, as in the first SetModel, so it must stay harmless to
    /// call again.
    /// </summary>
    private void Deregister()
    {
        Statuses.DeRegisterRenderer((IMembershipStatusRenderer)this);
        Statuses.DeRegisterRenderer((IProgressionRenderer)this);
    }
}
