/*
 * Holds a text and its index as an item that starts at the origin.
 */
using System.Numerics;

namespace Zephra.Creations;

public sealed class TextItemModel : TransformUgcItemModel
{
    public int TextIndex;
    public string? UnfilteredText;

    /// <summary>
    /// ReparseLater makes Serialize store the whole object in Json, from which Parse can restore
    /// this class.
    /// </summary>
    public TextItemModel(string? text)
        : base(Vector3.Zero, Quaternion.Identity, Vector3.One) => (ReparseLater, UnfilteredText) = (true, text);
}
