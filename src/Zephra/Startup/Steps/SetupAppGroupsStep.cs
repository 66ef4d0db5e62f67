namespace Zephra.Startup;

/// <summary>Does nothing on a desktop. On a phone this step can take over logins that programs of the same maker share.</summary>
public sealed class SetupAppGroupsStep() : LoadableCollectionStep(nameof(SetupAppGroupsStep))
{
    protected override Task RunInternal(CancellationToken token) => Task.CompletedTask;
}
