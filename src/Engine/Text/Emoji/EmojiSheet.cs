using Engine.Drawing;

namespace Engine.Text;

/// <summary>
/// Emoji pictures in one texture. Each area is found by the emoji as text, which may consist
/// of several code points, and is in pixels from the texture's lower-left corner.
/// </summary>
public sealed record EmojiSheet(Texture Texture, IReadOnlyDictionary<string, Rect> Areas);
