namespace Vyx2.Creations;

/// <summary>What panels need of the editor of a home.</summary>
public abstract class MyHomeEditor : ZephraBehaviour
{
    /// <summary>Null while no home is edited.</summary>
    public static MyHomeEditor? Current => App.Scenes.Find<MyHomeEditor>();

    public abstract void FlipSelectedProp();

    public abstract void DeleteSelectedProp();
}
