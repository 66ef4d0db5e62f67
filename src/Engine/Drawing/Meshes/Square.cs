namespace Engine.Drawing;

/// <summary>Gives the mesh renderer beside it a square of side 1 in its x and y, so that content can show a texture in the world.</summary>
public sealed class Square : Component
{
    private Mesh? mesh;

    protected override void OnCreated() => this.Get<MeshRenderer>()!.Mesh = mesh = BasicMeshes.CreateQuad();

    protected override void OnRemoved() => mesh?.DestroyNow();
}
