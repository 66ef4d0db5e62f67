/*
 * Finds the classes derived from BaseController by reflection and registers one object of each
 * under its own type, so a new controller needs no entry here.
 */
namespace Zephra.Startup;

/// <summary>Creates one controller of each class.</summary>
public sealed class SetupControllersStep() : BootstrapStepBase(nameof(SetupControllersStep))
{
    public const string Failure = "Failed to Initialize Controllers.";

    protected override Task RunInternal(CancellationToken token)
    {
        try
        {
            CreateControllers();
            return Task.CompletedTask;
        }
        catch (Exception e)
        {
            // Keeps the cause as the inner exception, since the message is the fixed text that
            // ProcessControllers shows too.
            throw new InvalidOperationException(Failure, e);
        }
    }

    internal static void CreateControllers()
    {
        // CreateInstance needs a public constructor without parameters. If one class throws, the
        // classes after it are not registered.
        foreach (var type in TypeHelper.GetAllDerivedTypes(typeof(BaseController)))
            Controllers.RegisterWithType(type, (BaseController)Activator.CreateInstance(type)!);
    }
}
