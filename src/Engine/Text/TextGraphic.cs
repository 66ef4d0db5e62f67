using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Engine.Text;

/// <summary>Shows a text in the rectangle of its object.</summary>
public sealed class TextGraphic : Graphic, ILayoutElement
{
    private readonly TextBlock block = new();
    private Material? ownMaterial;
    private TextGraphic[] sizedAlike = [];

    /// <summary>The source text, including tags.</summary>
    public string Text
    {
        get => block.Text;
        set
        {
            if (block.SetText(value ?? ""))
                MarkTextChanged();
        }
    }

    /// <summary>All format settings at once. The properties below change single settings.</summary>
    [NotAuthored]
    public TextFormat Format
    {
        get => block.Format;
        set
        {
            if (block.SetFormat(value))
                MarkTextChanged();
        }
    }

    /// <summary>The font; null uses the program's default font.</summary>
    public Font? Font
    {
        get => Format.Font;
        set => Format = Format with { Font = value };
    }

    public float Size
    {
        get => Format.Size;
        set => Format = Format with { Size = value };
    }

    public bool AutoSize
    {
        get => Format.AutoSize;
        set => Format = Format with { AutoSize = value };
    }

    public float MinSize
    {
        get => Format.MinSize;
        set => Format = Format with { MinSize = value };
    }

    public float MaxSize
    {
        get => Format.MaxSize;
        set => Format = Format with { MaxSize = value };
    }

    public FontStyle Style
    {
        get => Format.Style;
        set => Format = Format with { Style = value };
    }

    public TextAlignment Alignment
    {
        get => Format.Alignment;
        set => Format = Format with { Alignment = value };
    }

    /// <summary>Whether tags in the text take effect. If so, texts written by players must go through <see cref="RichText.Escape"/>.</summary>
    public bool IsRich
    {
        get => Format.IsRich;
        set => Format = Format with { IsRich = value };
    }

    public TextWrapping Wrapping
    {
        get => Format.Wrapping;
        set => Format = Format with { Wrapping = value };
    }

    public TextOverflow Overflow
    {
        get => Format.Overflow;
        set => Format = Format with { Overflow = value };
    }

    public float CharacterSpacing
    {
        get => Format.CharacterSpacing;
        set => Format = Format with { CharacterSpacing = value };
    }

    public float WordSpacing
    {
        get => Format.WordSpacing;
        set => Format = Format with { WordSpacing = value };
    }

    public float LineSpacing
    {
        get => Format.LineSpacing;
        set => Format = Format with { LineSpacing = value };
    }

    public float ParagraphSpacing
    {
        get => Format.ParagraphSpacing;
        set => Format = Format with { ParagraphSpacing = value };
    }

    public TextGradient? Gradient
    {
        get => Format.Gradient;
        set => Format = Format with { Gradient = value };
    }

    /// <summary>
    /// A font material used only by this text, for changing outline, shadow and face. It is
    /// created on first use, as a copy of the shared material.
    /// </summary>
    public Material OwnMaterial
    {
        get
        {
            if (ownMaterial.IsAlive() && Material == ownMaterial)
                return ownMaterial;

            ownMaterial?.DestroyNow();
            var shared = Material.OrNull() ?? Font?.Material.OrNull();
            return Material = ownMaterial = shared is null ? new Material() : new Material(shared);
        }
    }

    /// <summary>The area that the visible lines cover, in the rectangle's own space.</summary>
    public Rect RenderedBounds
    {
        get
        {
            var bounds = Fitted().Bounds;
            return bounds with { X = bounds.X + Corner.X, Y = bounds.Y + Corner.Y };
        }
    }

    /// <inheritdoc cref="TextLayout.IsCut"/>
    public bool IsCut => Fitted().IsCut;

    private Vector2 Corner => new(RectTransform.Area.XMin, RectTransform.Area.YMax);

    /// <summary>Gives auto-sized texts that belong together one size, which follows the visible text with the least room.</summary>
    public static void SizeAlike(params TextGraphic[] texts)
    {
        foreach (var text in texts)
            text.sizedAlike = texts;
        MarkChanged();
    }

    public void SetText(string text) => Text = text;

    /// <summary>The size that the text needs if it wraps at the given width; 0 means no limit. The height makes no difference.</summary>
    public Vector2 GetPreferredSize(float width, float height) => block.Preferred(width);

    /// <summary>Colours one character until the text changes. The index counts characters of the source text.</summary>
    public void SetCharacterColor(int index, Color color)
    {
        block.SetCharacterColor(index, color);
        MarkChanged();
    }

    /// <summary>Lays out the text again immediately.</summary>
    public void ForceRebuild()
    {
        block.Forget();
        _ = Fitted().Size;
        MarkChanged();
    }

    /// <summary>The place of a caret before the character at an index of the source text, as a rectangle without width.</summary>
    public Rect CaretArea(int index)
    {
        var area = Fitted().CaretArea(index);
        return area with { X = area.X + Corner.X, Y = area.Y + Corner.Y };
    }

    /// <summary>The index in the source text that is nearest to a point in the rectangle's own space.</summary>
    public int IndexAt(Vector2 localPoint) => Fitted().IndexAt(localPoint - Corner);

    /// <summary>Adds the areas behind the characters between two indexes of the source text, at least one area per line.</summary>
    public void SelectionAreas(int from, int to, List<Rect> areas)
    {
        var first = areas.Count;
        Fitted().SelectionAreas(from, to, areas);
        for (var i = first; i < areas.Count; i++)
            areas[i] = areas[i] with { X = areas[i].X + Corner.X, Y = areas[i].Y + Corner.Y };
    }

    float ILayoutElement.MinSize(int axis) => -1f;

    /// <summary>The preferred height is only requested once the width is settled, because it depends on it.</summary>
    float ILayoutElement.PreferredSize(int axis) => axis == 0 ? GetPreferredSize(0f, 0f).X : GetPreferredSize(RectTransform.Width, 0f).Y;

    float ILayoutElement.FlexibleSize(int axis) => -1f;

    protected internal override void Paint(DrawContext context, float alpha) =>
        Fitted().Draw(context, this, Corner, Color * Tint * new Color(1f, 1f, 1f, alpha), Material);

    protected override void OnRemoved()
    {
        base.OnRemoved();
        ownMaterial?.DestroyNow();
        block.Dispose();
    }

    private TextBlock Fitted()
    {
        block.SetBox(RectTransform.Size);
        block.SetSizeLimit(CommonSize());
        return block;
    }

    private float CommonSize()
    {
        var size = float.PositiveInfinity;
        foreach (var text in sizedAlike)
        {
            if (!text.IsAlive() || !text.IsActiveAndEnabled || text.Text.Length == 0)
                continue;

            text.block.SetBox(text.RectTransform.Size);
            size = Math.Min(size, text.block.FittingSize);
        }

        return size;
    }

    private void MarkTextChanged()
    {
        MarkChanged();
        MarkLayoutStale();
    }
}
