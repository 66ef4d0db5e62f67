using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Engine.Text;

/// <summary>Shows a text in the rectangle of its object.</summary>
public sealed class TextGraphic : Graphic, ILayoutElement
{
    private readonly TextBlock block = new();
    private Material? ownMaterial;

    /// <summary>The source text, tags included.</summary>
    public string Text
    {
        get => block.Text;
        set
        {
            if (block.SetText(value ?? ""))
                MarkTextChanged();
        }
    }

    /// <summary>All settings at once; the properties below are its parts.</summary>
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

    /// <summary>None stands for the shipped default.</summary>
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

    /// <summary>Whether tags are read. Texts of players then need <see cref="RichText.Escape"/>.</summary>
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
    /// A font material that only this text has, for changing outline, shadow and face. Asking for it makes a copy of
    /// the shared one.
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

    /// <summary>What the shown lines cover, in the rectangle's own space.</summary>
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

    public void SetText(string text) => Text = text;

    /// <summary>The room that the text wants; 0 leaves a side unbounded. Only the width makes a text wrap.</summary>
    public Vector2 GetPreferredSize(float width, float height) => block.Preferred(width);

    /// <summary>Colours one character, by its place in the source text, until the text changes.</summary>
    public void SetCharacterColor(int index, Color color)
    {
        block.SetCharacterColor(index, color);
        MarkChanged();
    }

    /// <summary>Lays the text out anew now.</summary>
    public void ForceRebuild()
    {
        block.Forget();
        _ = Fitted().Size;
        MarkChanged();
    }

    /// <summary>The line without width where a caret stands before a place of the source text.</summary>
    public Rect CaretArea(int index)
    {
        var area = Fitted().CaretArea(index);
        return area with { X = area.X + Corner.X, Y = area.Y + Corner.Y };
    }

    /// <summary>The place of the source text nearest to a point of the rectangle's own space.</summary>
    public int IndexAt(Vector2 localPoint) => Fitted().IndexAt(localPoint - Corner);

    /// <summary>Adds the areas behind the characters between two places of the source text, at least one for each line.</summary>
    public void SelectionAreas(int from, int to, List<Rect> areas)
    {
        var first = areas.Count;
        Fitted().SelectionAreas(from, to, areas);
        for (var i = first; i < areas.Count; i++)
            areas[i] = areas[i] with { X = areas[i].X + Corner.X, Y = areas[i].Y + Corner.Y };
    }

    float ILayoutElement.MinSize(int axis) => -1f;

    /// <summary>The height is asked for when the width is settled.</summary>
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
        return block;
    }

    private void MarkTextChanged()
    {
        MarkChanged();
        MarkLayoutStale();
    }
}
