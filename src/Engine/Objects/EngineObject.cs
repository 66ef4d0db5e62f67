namespace Engine;

/// <summary>Something that can be destroyed while references to it remain.</summary>
public abstract class EngineObject
{
    [NotAuthored]
    public virtual string Name { get; set; } = "";

    public bool IsDestroyed { get; private set; }

    /// <summary>True from the moment at which the object begins to be taken down.</summary>
    internal bool IsDying { get; private set; }

    /// <summary>Destroys at the end of the frame, or after the given game time. Until then nothing changes.</summary>
    public void Destroy(double afterSeconds = 0)
    {
        if (!IsDestroyed && App.Current is { } runtime)
            runtime.Loop.QueueDestruction(this, afterSeconds);
    }

    /// <summary>Destroys inside the call.</summary>
    public void DestroyNow()
    {
        // Whoever hears that the object goes may want to destroy it, too.
        if (IsDying)
            return;

        IsDying = true;
        try
        {
            Release();
        }
        finally
        {
            IsDestroyed = true;
        }
    }

    public override string ToString() => $"{Name} ({GetType().Name})";

    /// <summary>Gives back what the object holds.</summary>
    protected abstract void Release();

    protected void ThrowIfDestroyed() => ObjectDisposedException.ThrowIf(IsDestroyed, this);
}
