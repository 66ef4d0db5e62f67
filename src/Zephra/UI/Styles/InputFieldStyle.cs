using System.Numerics;

namespace Zephra.UI;

public sealed class InputFieldStyle : DataTypedStyle<InputFieldStyleData>
{
    /// <summary>Fractions of the field that stay free around its text: left, right, top, bottom.</summary>
    public static readonly Vector4 DefaultPadding = new(0.05f, 0.05f, 0.2f, 0.2f);
}
