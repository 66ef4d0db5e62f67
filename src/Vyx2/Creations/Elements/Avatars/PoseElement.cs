namespace Vyx2.Creations;

/// <summary>Shows nothing itself: a viewer reads its model and poses an avatar with it.</summary>
public abstract class PoseElement : UGCElement
{
    public override Task OnModelUpdated() => Task.CompletedTask;

    public override Bounds GetBounds() => default;
}
