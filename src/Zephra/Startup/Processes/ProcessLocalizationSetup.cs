/*
 * Loads the initial language and fails the process if that does not succeed.
 */
namespace Zephra.Startup;

public sealed class ProcessLocalizationSetup() : SetupProcess(nameof(ProcessLocalizationSetup))
{
    protected override Task Run()
    {
        // Turns the two callbacks into one task. The Try methods ignore a second callback instead
        // of throwing.
        var loaded = new TaskCompletionSource();
        Managers.LocalizationManager.LoadInitialLanguage(
            () => loaded.TrySetResult(),
            () => loaded.TrySetException(new InvalidOperationException("The texts could not be loaded")));
        return loaded.Task;
    }
}
