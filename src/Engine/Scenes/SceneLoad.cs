namespace Engine;

/// <summary>The progress and the result of loading a scene.</summary>
public sealed class SceneLoad
{
    private readonly TaskCompletionSource<Scene> completion = new();

    /// <summary>The progress from 0 to 1.</summary>
    public float Progress { get; internal set; }

    public bool IsDone => completion.Task.IsCompleted;

    /// <summary>Returns the scene once its objects exist; fails if there is no scene of that name.</summary>
    public Task<Scene> Completion => completion.Task;

    internal void Finish(Scene scene)
    {
        Progress = 1f;
        completion.TrySetResult(scene);
    }

    internal void Fail(Exception failure) => completion.TrySetException(failure);
}
