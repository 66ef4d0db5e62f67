namespace Engine.Drawing;

/// <summary>A component that shows a picture.</summary>
internal interface IPictured
{
    Texture? Picture { get; }
}
