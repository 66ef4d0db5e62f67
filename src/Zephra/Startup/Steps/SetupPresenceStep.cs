using Zephra.Creations;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;

namespace Zephra.Startup;

/// <summary>Lets features hear what the backend reports to the player who is signed in.</summary>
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
