namespace Zephra.Core;

/// <summary>Facts about this program and this machine, for logs and analytics.</summary>
public interface IDeviceInfo
{
    /// <summary>Never leaves this machine: it may be the name of a child or its family.</summary>
    string Hostname { get; }

    string ApplicationTitle { get; }

    string ApplicationVersion { get; }

    /// <summary>Null until the build number has been read at start-up.</summary>
    string? ApplicationBuildId { get; set; }

    string ApplicationEnvironment { get; }

    /// <summary>"Debug" or "Release".</summary>
    string ApplicationBuildType { get; }

    string ApplicationRuntimeVersion { get; }

    string ApplicationBrowser { get; }

    string ApplicationPlatform { get; }

    /// <summary>
    /// Tells the present backend this machine from others. Each backend gets another id, or one could pretend to be this machine at the next. Computers that were set
    /// up from the same image differ by their names.
    /// </summary>
    string HardwareFingerprint { get; }

    /// <summary>In megabytes.</summary>
    string HardwareMemoryTotal { get; }

    string HardwareModelName { get; }

    string HardwareOsName { get; }

    /// <summary>Stays the same as long as the program is installed, whatever the backend. Never leaves this machine.</summary>
    string UserDeviceId { get; }
}
