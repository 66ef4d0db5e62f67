using Engine.Drawing;

namespace Engine.Text;

/// <summary>
/// Pictures of emoji in one texture. The areas are found by the emoji as text, which may be several code points, and
/// are in pixels from the texture's lower-left corner.
/// </summary>
public sealed record EmojiSheet(Texture Texture, IReadOnlyDictionary<string, Rect> Areas);
