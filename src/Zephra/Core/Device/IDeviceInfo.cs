namespace Zephra.Core;

/// <summary>Facts about this program and this machine, for logs and analytics.</summary>
public interface IDeviceInfo
{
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

    string HardwareFingerprint { get; }

    /// <summary>In megabytes.</summary>
    string HardwareMemoryTotal { get; }

    string HardwareModelName { get; }

    string HardwareOsName { get; }

    /// <summary>Stays the same as long as the program is installed.</summary>
    string UserDeviceId { get; }
}
