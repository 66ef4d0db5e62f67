/*
 * Runs the setup of sound, chat rooms, avatars, profile and analytics one after another, then
 * starts the watchers that go on during the game. VYX2Loader puts it after the services and the
 * core assets. An exception in one of the direct calls ends the step, and the calls below it do
 * not run.
 */
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Assets;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Vyx2.Social;
using Zephra.Account;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>Initialises the features of the game.</summary>
public sealed class SetupGameInitializationStep() : BootstrapStepBase(nameof(SetupGameInitializationStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        AudioInitializationSetup.Initialize();
        ChatRoomInitializationSetup.Initialize();
        AvatarSetup.Initialize();
        GeneralInitializationSetup.Initialize();
        ProfileInitializationSetup.Initialize();
        MyProfile.Instance.FollowOtherMachines();
        PortraitRenewal.Follow();
        QuillfenVYX2Setup.Initialize();
        // From here on the tasks are detached: the step ends without waiting for them, and a
        // failure does not stop the start.
        Today.Follow().Detach("Nobody hears of new days");
        MembershipEnds.Follow().Detach("Who was a VIP until now is still treated as one");
        AccountGate.Follow().Detach("Screens do not follow what the player may do");
        Awakening.Follow().Detach("Nobody notices when the machine has slept");
        return Task.CompletedTask;
    }
}
