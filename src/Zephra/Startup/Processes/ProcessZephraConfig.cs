/*
 * Loads the framework configuration through LoadZephraConfigStep and puts the whole exception into
 * FailReason.
 */
namespace Zephra.Startup;

public sealed class ProcessZephraConfig() : SetupProcess("Processing Zephra Config...")
{
    protected override Task Run() => LoadZephraConfigStep.Load();

    protected override void OnFailure(Exception e) => FailReason = $"Failed to Load Zephra configuration. Reason: {e}";
}
