namespace Zephra.Core;

/// <summary>A part of the game that exists for the whole run. Screens and event handlers find it in <see cref="Controllers"/>.</summary>
public abstract class BaseController
{
    private bool isInitialized;

    protected BaseController() => Initialize();

    /// <summary>Runs before the constructors of derived classes, so the fields that it needs must be set where they are declared.</summary>
    public virtual void Initialize()
    {
        if (isInitialized)
            Report.Error("[BaseController] - Trying to Initialize the same Controller twice.");
        isInitialized = true;
    }
}
