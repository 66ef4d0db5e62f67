using Engine.Drawing;

namespace Engine.UI;

/// <summary>Limits what is drawn between the two calls to a certain area.</summary>
internal interface IClip
{
    void Open(DrawContext context);

    void Close(DrawContext context);
}
