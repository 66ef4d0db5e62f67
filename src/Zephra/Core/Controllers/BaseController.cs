namespace Zephra.Core;

/// <summary>A long-lived part of the game that screens and event handlers find in <see cref="Controllers"/>.</summary>
public abstract class BaseController
{
    private bool isInitialized;

    protected BaseController() => Initialize();

    /// <summary>Runs before the constructors of derived classes; what it needs has to be set where the fields are declared.</summary>
    public virtual void Initialize()
    {
        if (isInitialized)
            Report.Error("[BaseController] - Trying to Initialize the same Controller twice.");
        isInitialized = true;
    }
}
