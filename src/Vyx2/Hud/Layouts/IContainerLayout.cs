namespace Vyx2.Hud;

/// <summary>A screen that surrounds another one like a frame.</summary>
public interface IContainerLayout
{
    /// <summary>The id of the element in which the other screen is placed.</summary>
    string GetContainerGUID();
}
