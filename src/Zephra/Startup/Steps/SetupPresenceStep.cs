using Zephra.Creations;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;

namespace Zephra.Startup;

/// <summary>Registers the features' handlers for the backend's live notices to the signed-in player.</summary>
public sealed class SetupPresenceStep() : BootstrapStepBase(nameof(SetupPresenceStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        RewardPresenceSetup.Initialize();
        RelationshipPresenceSetup.Initialize();
        FriendNotificationPresenceSetup.Initialize();
        MessengerPresenceSetup.Initialize();
        PaymentPresenceSetup.Initialize();
        UGCPresenceSetup.Initialize();
        return Task.CompletedTask;
    }
}
