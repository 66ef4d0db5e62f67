namespace Vyx2.Creations;

/// <summary>An element that is not visible. A viewer reads its model and applies it to an avatar.</summary>
public abstract class PoseElement : UGCElement
{
    public override Task OnModelUpdated() => Task.CompletedTask;

    public override Bounds GetBounds() => default;
}
