using Vyx2.Assets;
using Vyx2.Hud;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Shows and hides the top bar of the main screen together with the activity bar.</summary>
public sealed class ActivityBarEventHandlerOverride : ActivityBarEventHandler
{
    private const string ShowActivitySoundKey = "snd_friend_update_popup";

    protected override void HandleActivityBarReady(ActivityBarEvent e)
    {
        ActivityBarView.Instance?.GetOrAdd<ActivityBarInHud>();
        base.HandleActivityBarReady(e);
    }

    protected override void HandleHideActivityBar(ActivityBarEvent e)
    {
        base.HandleHideActivityBar(e);
        MainUiTop.Instance?.Hide(withTransition: true);
    }

    protected override void HandleShowActivityBar(ActivityBarEvent e)
    {
        base.HandleShowActivityBar(e);

        // In an editor the top bar stays hidden, because it would cover the buttons for leaving.
        if (PersistentUIManager.Instance.IsWanted(PersistentUIType.MainUITop))
            MainUiTop.Instance?.Show(withTransition: true);
    }

    protected override void HandleShowActivity(ActivityBarEvent e)
    {
        base.HandleShowActivity(e);
        var activity = (IActivityPayload)e.Payload!;
        if (!activity.IsSilent && !Managers.RelationshipManager.IsBlockedBySelf(activity.GetProfileId()))
            AudioMappingController.Instance.PlaySound(ShowActivitySoundKey);
    }
}
