using Engine.Drawing;
using Engine.Text;

namespace Zephra.Assets;

/// <summary>The pictures of emojis that texts show.</summary>
public sealed class SpriteAssetMapping : ConfigAsset
{
    /// <summary>The pictures with emojis, in the order in which they are searched.</summary>
    [NotAuthored]
    public IReadOnlyList<EmojiSheet> Assets { get; private set; } = [];

    [Authored]
    private List<EmojiGrid> Sheets { get; set; } = [];

    protected override void OnLoaded() => Assets = [.. Sheets.Select(sheet => sheet.ToSheet())];

    /// <summary>A picture of emojis in square cells, row by row from the upper left.</summary>
    [Authored]
    private sealed class EmojiGrid
    {
        public Texture Picture { get; set; } = null!;

        public int Columns { get; set; } = 1;

        public List<string> Emojis { get; set; } = [];

        public EmojiSheet ToSheet()
        {
            var side = (float)Picture.Width / Columns;
            return new EmojiSheet(
                Picture,
                Emojis.Index().ToDictionary(emoji => emoji.Item, emoji => new Rect(
                    emoji.Index % Columns * side, Picture.Height - (emoji.Index / Columns + 1) * side, side, side)));
        }
    }
}
