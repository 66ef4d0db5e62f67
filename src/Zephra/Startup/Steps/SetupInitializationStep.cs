using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Startup;

public sealed class SetupInitializationStep() : BootstrapStepBase(nameof(SetupInitializationStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        FeatureTypes.Initialize("ActivityBarInitializationSetup");
        QuillfenInitializationSetup.Initialize();
        FeatureTypes.Initialize("MessengerInitializationSetup", "UGCInitializationSetup");
        UIInitializationSetup.Initialize();
        return Task.CompletedTask;
    }
}
