/*
 * Calls the static initializers of five features one after another and returns a completed task;
 * an exception from one keeps the later ones from running.
 */
using Zephra.Account;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Startup;

public sealed class SetupInitializationStep() : BootstrapStepBase(nameof(SetupInitializationStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        QuillfenInitializationSetup.Initialize();
        UGCInitializationSetup.Initialize();
        ActivityBarInitializationSetup.Initialize();
        MessengerInitializationSetup.Initialize();
        UIInitializationSetup.Initialize();
        return Task.CompletedTask;
    }
}
