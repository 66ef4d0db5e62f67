using Engine.Drawing;

namespace Engine.UI;

/// <summary>Leaves only a part of what is drawn between its two calls.</summary>
internal interface IClip
{
    void Open(DrawContext context);

    void Close(DrawContext context);
}
