/*
 * Holds values that other code sets and reads; nothing here fetches them. Both build numbers can
 * be stored only once, through SetOnce, while the maintenance flag and its text can be replaced at
 * any time.
 */
namespace Zephra.Core;

/// <summary>Knows the number of this build, and whether the backend accepts it or is under maintenance.</summary>
public sealed class AppManager : IManager
{
    /// <summary>
    /// Zero marks a number as unset, so storing 0 leaves the field open to a later call.
    /// </summary>
    private const int NotSet = 0;

    private int currentBuildNumber;
    private int minimumRequiredBuildNumber;

    public bool IsUnderMaintenance { get; private set; }

    public string? IsUnderMaintenanceText { get; private set; }

    /// <summary>The parameters with which the program was started.</summary>
    public Dictionary<string, string> Parameters { get; set; } = [];

    public void Initialize()
    {
    }

    public int GetCurrentBuildNumber() => currentBuildNumber;

    public int GetMinimumRequiredBuildNumber() => minimumRequiredBuildNumber;

    public void SetCurrentBuildNumber(int buildNumber) =>
        SetOnce(ref currentBuildNumber, buildNumber, "Trying to set the current version for the app twice!");

    public void SetMinimumRequiredBuildNumber(int buildNumber) =>
        SetOnce(ref minimumRequiredBuildNumber, buildNumber, "Trying to set the minimum required version for the app twice!");

    /// <summary>
    /// With build 120 and minimum 125 this is true; an unset minimum is 0, so no positive build
    /// counts as outdated.
    /// </summary>
    public bool GameNeedsToBeUpdated() => currentBuildNumber < minimumRequiredBuildNumber;

    public void SetUnderMaintenance(bool value, string? text) => (IsUnderMaintenanceText, IsUnderMaintenance) = (text, value);

    /// <summary>
    /// A second value is reported and dropped, even if it equals the first.
    /// </summary>
    private static void SetOnce(ref int number, int value, string complaint)
    {
        if (number == NotSet)
            number = value;
        else
            Report.Error(complaint);
    }
}
