namespace Zephra.Startup;

/// <summary>Takes over logins from the maker's other programs where a phone lets them share some; a desktop has no such place.</summary>
public sealed class SetupAppGroupsStep() : LoadableCollectionStep(nameof(SetupAppGroupsStep))
{
    protected override Task RunInternal(CancellationToken token) => Task.CompletedTask;
}
