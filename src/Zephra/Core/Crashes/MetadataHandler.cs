/*
 * Hands scene names and steps to a MetadataReporter that has this object as its listener, and
 * copies what the listener methods receive into the metadata of CrashReports. Each kind of fact
 * has one fixed key, so a newer value replaces the older one.
 */
namespace Zephra.Core;

/// <summary>Adds the last scene and the last steps of the program to crash reports.</summary>
public sealed class MetadataHandler : IMetadataReporterListener
{
    private const int HISTORY_SIZE = 10;
    private const string LAST_SCENE_LOADED_KEY = "last_scene_loaded";
    private const string LAST_STEP_KEY = "last_step";
    private const string STEP_HISTORY_KEY = "step_history";

    private static readonly StaticState<MetadataHandler> Current = new(() => new MetadataHandler());

    private MetadataReporter? reporter;

    public static MetadataHandler Instance => Current.Value;

    /// <summary>Starts to record every scene that is loaded.</summary>
    public void Init()
    {
        reporter = new MetadataReporter(this) { HistorySize = HISTORY_SIZE };
        // Each call of Init adds another handler to the event, so call it once.
        App.Scenes.Loaded += scene => reporter.ReportSceneLoaded(scene.Name);
    }

    /// <summary>
    /// Steps reported before Init are dropped, because there is no reporter yet.
    /// </summary>
    public void Report(string step) => reporter?.ReportStep(step);

    void IMetadataReporterListener.OnSceneLoadReported(string sceneName) =>
        CrashReports.Instance.SetUserMetadata(LAST_SCENE_LOADED_KEY, sceneName);

    void IMetadataReporterListener.OnStepReported(string stepName) =>
        CrashReports.Instance.SetUserMetadata(LAST_STEP_KEY, stepName);

    /// <summary>
    /// Metadata values are single texts, so the steps are joined into one: menu and shop become
    /// ["menu","shop"], and an empty history becomes [].
    /// </summary>
    void IMetadataReporterListener.OnHistoryReported(string[] history) =>
        CrashReports.Instance.SetUserMetadata(STEP_HISTORY_KEY, "[" + string.Join(',', history.Select(step => $"\"{step}\"")) + "]");
}
