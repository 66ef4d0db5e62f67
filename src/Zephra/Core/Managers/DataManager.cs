namespace Zephra.Core;

/// <summary>A manager that reads its data when it is first initialised, and anew whenever it is told to.</summary>
public abstract class DataManager : IManager
{
    private bool isInitialized;

    public void Initialize()
    {
        if (isInitialized)
            return;

        isInitialized = true;
        RefreshData();
    }

    public abstract void RefreshData();

    /// <summary>Has the next initialisation read the data again.</summary>
    protected void ForgetInitialization() => isInitialized = false;
}
