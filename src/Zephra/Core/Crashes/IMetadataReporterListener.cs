namespace Zephra.Core;

public interface IMetadataReporterListener
{
    void OnSceneLoadReported(string sceneName);

    void OnStepReported(string stepName);

    /// <param name="history">The latest steps, the oldest first.</param>
    void OnHistoryReported(string[] history);
}
