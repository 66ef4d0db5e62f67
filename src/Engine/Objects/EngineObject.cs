namespace Engine;

/// <summary>The base of objects that can be destroyed while other code still refers to them.</summary>
public abstract class EngineObject
{
    [NotAuthored]
    public virtual string Name { get; set; } = "";

    public bool IsDestroyed { get; private set; }

    /// <summary>True as soon as the destruction of the object has begun.</summary>
    internal bool IsDying { get; private set; }

    /// <summary>Destroys the object at the end of the frame, or after the given seconds of game time. Until then it works as before.</summary>
    public void Destroy(double afterSeconds = 0)
    {
        if (!IsDestroyed && App.Current is { } runtime)
            runtime.Loop.QueueDestruction(this, afterSeconds);
    }

    /// <summary>Destroys the object immediately.</summary>
    public void DestroyNow()
    {
        // Code that is told of the destruction may try to destroy the object again.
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

    /// <summary>Frees everything that the object holds.</summary>
    protected abstract void Release();

    protected void ThrowIfDestroyed() => ObjectDisposedException.ThrowIf(IsDestroyed, this);
}
