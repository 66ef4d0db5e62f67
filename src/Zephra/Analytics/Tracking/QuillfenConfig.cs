using Newtonsoft.Json;

namespace Zephra.Analytics;

/// <summary>How the game reports to analytics. The file is config/quillfen_config.</summary>
[Authored]
public sealed class QuillfenConfig
{
    /// <summary>Whether messages of a hosting web page are reported too.</summary>
    public bool IsAnalyticsActive { get; set; } = true;

    /// <summary>The collector of session status, for a backend that does not name its own.</summary>
    public string EmitterUrl { get; set; } = "{backend}/quillfen_analytics_collector";

    public string Port { get; set; } = "443";

    public string TrackerNamespace { get; set; } = "Brindlewoodhall";

    /// <summary>How many of a hundred players report an event, by its name.</summary>
    [NotAuthored]
    public Dictionary<string, int> Thresholds { get; } = [];

    [Authored]
    [JsonProperty("thresholds")]
    private List<SerializedTreshold> SerializedThresholds { get; set; } = [];

    /// <summary>A damaged text gives the defaults.</summary>
    public static QuillfenConfig FromJson(string text)
    {
        var config = new QuillfenConfig();
        try
        {
            config = FieldJson.Read<QuillfenConfig>(text);
            foreach (var threshold in config.SerializedThresholds)
                config.Thresholds.Add(threshold.Key, threshold.Value);
        }
        catch (Exception e)
        {
            Log.Exception(e, "The analytics settings are damaged");
        }

        return config;
    }

    [Authored]
    private sealed class SerializedTreshold
    {
        public string Key { get; set; } = "";

        public int Value { get; set; }
    }
}
