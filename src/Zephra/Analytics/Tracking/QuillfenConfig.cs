using Newtonsoft.Json;

namespace Zephra.Analytics;

/// <summary>The settings for analytics, from the file config/quillfen_config.</summary>
[Authored]
public sealed class QuillfenConfig
{
    /// <summary>Whether messages of the web page around the game are reported too.</summary>
    public bool IsAnalyticsActive { get; set; } = true;

    /// <summary>The address for session status if the backend does not name one.</summary>
    public string EmitterUrl { get; set; } = "{backend}/quillfen_analytics_collector";

    public string Port { get; set; } = "443";

    public string TrackerNamespace { get; set; } = "Brindlewoodhall";

    /// <summary>The percentage of players who report an event, by the event's name.</summary>
    [NotAuthored]
    public Dictionary<string, int> Thresholds { get; } = [];

    [Authored]
    [JsonProperty("thresholds")]
    private List<SerializedTreshold> SerializedThresholds { get; set; } = [];

    /// <summary>Reads the settings. If the text is damaged, gives the defaults.</summary>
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
