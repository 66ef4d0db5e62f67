namespace Zephra.Core;

/// <summary>What log records and analytics say about this program and this machine.</summary>
public interface IDeviceInfo
{
    string Hostname { get; }

    string ApplicationTitle { get; }

    string ApplicationVersion { get; }

    /// <summary>Unknown until the start has read the build number.</summary>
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
