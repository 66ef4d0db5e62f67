namespace Vyx2.Hud;

/// <summary>A screen that is the frame of another one.</summary>
public interface IContainerLayout
{
    /// <summary>The id of the element that takes the other screen.</summary>
    string GetContainerGUID();
}
