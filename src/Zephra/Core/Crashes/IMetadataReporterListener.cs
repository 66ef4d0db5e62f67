namespace Zephra.Core;

public interface IMetadataReporterListener
{
    void OnSceneLoadReported(string sceneName);

    void OnStepReported(string stepName);

    /// <param name="history">The latest steps, from the oldest to the newest.</param>
    void OnHistoryReported(string[] history);
}
