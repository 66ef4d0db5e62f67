namespace Zephra.Core;

/// <summary>Keeps the latest steps of the program and reports each one to a listener.</summary>
public sealed class MetadataReporter(IMetadataReporterListener listener)
{
    private readonly Queue<string> history = new();
    private string lastSceneReported = "";

    /// <summary>The number of steps to keep; a negative number keeps all of them.</summary>
    public int HistorySize { get; init; } = -1;

    public void ReportSceneLoaded(string sceneName)
    {
        if (sceneName != lastSceneReported)
            listener.OnSceneLoadReported(sceneName);
        lastSceneReported = sceneName;
        Record("Scene Loaded: " + sceneName);
    }

    public void ReportStep(string stepName) => Record("Step: " + stepName);

    private void Record(string step)
    {
        listener.OnStepReported(step);
        history.Enqueue(step);
        if (HistorySize >= 0 && history.Count > HistorySize)
            history.Dequeue();
        listener.OnHistoryReported([.. history]);
    }
}
