using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Zephra.Core;

/// <summary>Converts an entry to the format of the log collector, in which every value is a text.</summary>
internal sealed class LogglyRecord(IDeviceInfo device)
{
    private const string NOT_AVAILABLE = "N/A";
    private const int BytesInMegabyte = 1 << 20;

    public JObject Create(LogLevel level, string message, string context, string stackTrace)
    {
        var player = DataModels.Find<IPlayer>();
        return new JObject
        {
            ["hostname"] = Known(device.HardwareFingerprint),
            ["level"] = level == LogLevel.Exception ? "EXCEPTION" : "ERROR",
            ["tag"] = "Zephra",
            ["session"] = new JObject
            {
                ["user"] = new JObject { ["id"] = Known(player?.Id), ["name"] = Known(player?.Name) },
                ["domain"] = Known(player?.Country),
            },
            ["application"] = new JObject
            {
                ["title"] = Known(device.ApplicationTitle),
                ["version"] = Known(device.ApplicationVersion),
                ["buildId"] = Known(device.ApplicationBuildId),
                ["buildType"] = Known(device.ApplicationBuildType),
                ["uptime"] = App.Clock.Time.ToString(CultureInfo.InvariantCulture),
                ["environment"] = Known(device.ApplicationEnvironment),
                ["runtimeVersion"] = Known(device.ApplicationRuntimeVersion),
                ["browser"] = Known(device.ApplicationBrowser),
                ["platform"] = Known(device.ApplicationPlatform),
            },
            ["hardware"] = new JObject
            {
                ["fingerprint"] = Known(device.HardwareFingerprint),
                ["modelName"] = Known(device.HardwareModelName),
                ["os"] = new JObject { ["name"] = Known(device.HardwareOsName) },
                ["memory"] = new JObject
                {
                    ["available"] = NOT_AVAILABLE,
                    ["total"] = Known(device.HardwareMemoryTotal),
                    ["allocated"] = (GC.GetTotalMemory(forceFullCollection: false) / BytesInMegabyte).ToString(CultureInfo.InvariantCulture),
                },
            },
            ["error"] = new JObject
            {
                ["method"] = GetMethod(stackTrace),
                ["stackTrace"] = Known(stackTrace),
                ["message"] = message,
                ["messageContext"] = Known(context),
            },
        };
    }

    /// <summary>The name of the first method in a stack trace, which follows the first " at".</summary>
    private static string GetMethod(string stackTrace)
    {
        if (stackTrace.Split(" at ") is not [_, var method, ..])
            return NOT_AVAILABLE;

        var end = method.IndexOfAny([' ', '(']);
        return end < 0 ? NOT_AVAILABLE : method[..end];
    }

    private static string Known(string? value) => string.IsNullOrEmpty(value) ? NOT_AVAILABLE : value;
}
