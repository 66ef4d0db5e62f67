namespace Zephra.Core;

/// <summary>A manager that loads its data when it is first initialised, and again on each <see cref="RefreshData"/>.</summary>
public abstract class DataManager : IManager
{
    private bool isInitialized;

    /// <summary>False while data is loading in the background.</summary>
    public virtual bool IsReady => true;

    public void Initialize()
    {
        if (isInitialized)
            return;

        isInitialized = true;
        RefreshData();
    }

    public abstract void RefreshData();

    /// <summary>Makes the next initialisation load the data again.</summary>
    protected void ForgetInitialization() => isInitialized = false;
}
