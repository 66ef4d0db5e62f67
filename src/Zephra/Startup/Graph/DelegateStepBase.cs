namespace Zephra.Startup;

/// <summary>A step whose work is a single function.</summary>
public class DelegateStepBase(string name, Func<CancellationToken, Task> stepDelegate) : BootstrapStepBase(name)
{
    protected override Task RunInternal(CancellationToken token) => stepDelegate(token);
}
