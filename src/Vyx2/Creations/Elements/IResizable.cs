using System.Numerics;

namespace Vyx2.Creations;

/// <summary>An element that can be stretched. Each kind does that in its own way.</summary>
public interface IResizable
{
    void SetSize(Vector3 size);
}
