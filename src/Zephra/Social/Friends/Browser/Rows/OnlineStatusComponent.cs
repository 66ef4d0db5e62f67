/*
 * Switches between an online and an offline indicator. SetModel binds to the relationship state,
 * and SetupOnlineStatus then decides whether the component registers with the status controller,
 * which delivers changes through RenderOnlineStatus. Only the signed-in player and approved
 * friends are registered; for others both indicators stay hidden.
 */
using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows whether a friend is online. For players who are not friends it shows nothing.</summary>
public sealed class OnlineStatusComponent : Component, IOnlineStatusRenderer
{
    private Profile? profile;
    private Binder? binder;

    [Authored]
    private SceneObject? OnlineIndicatorOn { get; set; }

    [Authored]
    private SceneObject? OnlineIndicatorOff { get; set; }

    private bool IsSelf => profile?.Id == ServiceHelper.CurrentProfileId;

    public void SetModel(Profile model)
    {
        profile = model;
        // Without this, changes of the previous player would still set up the indicators.
        binder?.Dispose();
        binder = new Binder(model);
        binder.Bind(nameof(model.RelationshipState)).To(SetupOnlineStatus);
    }

    public string? GetProfileId() => profile?.Id;

    /// <summary>Ignores the parameter and reads the status from the profile, which is updated first.</summary>
    public void RenderOnlineStatus(bool isOnline)
    {
        // The signed-in player counts as online whatever the profile says.
        var isThere = IsSelf || profile?.IsOnline == true;
        OnlineIndicatorOn?.SetActive(isThere);
        OnlineIndicatorOff?.SetActive(!isThere);
    }

    public void Reset()
    {
        OnlineIndicatorOn?.SetActive(false);
        OnlineIndicatorOff?.SetActive(false);
    }

    protected override void OnRemoved()
    {
        binder?.Dispose();
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
    }

    private void SetupOnlineStatus()
    {
        // Deregistering first prevents a double registration when the state changes again, and
        // ends the updates when a friendship is over.
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        Reset();
        if (IsSelf || profile?.RelationshipState == RelationshipState.Approved)
            ProfileStatusRenderController.Instance.RegisterRenderer(this);
    }
}
