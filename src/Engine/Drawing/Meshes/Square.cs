namespace Engine.Drawing;

/// <summary>Gives the mesh renderer of its object a square with sides of length 1, so that content files can show a texture in the world.</summary>
public sealed class Square : Component
{
    private Mesh? mesh;

    protected override void OnCreated() => this.Get<MeshRenderer>()!.Mesh = mesh = BasicMeshes.CreateQuad();

    protected override void OnRemoved() => mesh?.DestroyNow();
}
