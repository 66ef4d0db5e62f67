namespace Zephra.Core;

/// <summary>The clocks of this machine and of the backend.</summary>
public interface ITimeService
{
    /// <summary>This machine's time in UTC.</summary>
    DateTime GetSystemTime();

    /// <summary>The backend's time in UTC.</summary>
    DateTime GetServerTime();

    /// <summary>The backend's time in this machine's time zone.</summary>
    DateTime GetServerTimeLocal();
}
