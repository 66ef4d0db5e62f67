namespace Zephra.Startup;

/// <summary>Lets features hear what the backend reports to the player who is signed in.</summary>
public sealed class SetupPresenceStep() : BootstrapStepBase(nameof(SetupPresenceStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        FeatureTypes.Initialize(
            "RewardPresenceSetup",
            "RelationshipPresenceSetup",
            "FriendNotificationPresenceSetup",
            "MessengerPresenceSetup",
            "PaymentPresenceSetup",
            "UGCPresenceSetup");
        return Task.CompletedTask;
    }
}
