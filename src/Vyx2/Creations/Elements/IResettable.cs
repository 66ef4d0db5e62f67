namespace Vyx2.Creations;

/// <summary>An element whose animation or sound can be started again from the beginning.</summary>
public interface IResettable
{
    void Reset();
}
