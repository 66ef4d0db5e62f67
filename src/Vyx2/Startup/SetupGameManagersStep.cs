/*
 * Replaces the manager of global values by the game's own. It runs after SetupManagersStep.
 */
using Vyx2.Core;
using Zephra.Startup;

namespace Vyx2.Startup;

public sealed class SetupGameManagersStep() : BootstrapStepBase(nameof(SetupGameManagersStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        InstallGlobalValues();
        return Task.CompletedTask;
    }

    /// <summary>
    /// The right side is evaluated first, so the new manager receives the one it replaces. A second
    /// call would hand it the first replacement.
    /// </summary>
    internal static void InstallGlobalValues() =>
        Managers.GlobalValuesManager = new VYX2GlobalValuesManager(Managers.GlobalValuesManager);
}
