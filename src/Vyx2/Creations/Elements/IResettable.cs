namespace Vyx2.Creations;

/// <summary>An element whose animation or sound can go back to its start.</summary>
public interface IResettable
{
    void Reset();
}
