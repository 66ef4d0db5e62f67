namespace Engine;

/// <summary>A scene on its way in.</summary>
public sealed class SceneLoad
{
    private readonly TaskCompletionSource<Scene> completion = new();

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; internal set; }

    public bool IsDone => completion.Task.IsCompleted;

    /// <summary>Gives the scene once its objects are made; fails for a name that the build does not have.</summary>
    public Task<Scene> Completion => completion.Task;

    internal void Finish(Scene scene)
    {
        Progress = 1f;
        completion.TrySetResult(scene);
    }

    internal void Fail(Exception failure) => completion.TrySetException(failure);
}
