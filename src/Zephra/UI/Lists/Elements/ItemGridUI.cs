/*
 * Connects a layout-file element to an ItemGrid and keeps the grid's settings so that they can be
 * written out again. Layout values read in OnSetPropertiesFromData go through the setters, which
 * store them in fields and pass them to the grid; OnToData writes the fields. Initialize hands
 * over the providers and subscribes to the scroll rect, whose movements OnMoved passes on as
 * OnScrolled until OnDestroyed unsubscribes.
 */
using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>An endless grid in a layout file, created from a template. Screens provide the models with <see cref="Initialize"/>.</summary>
[UIBaseSetup(Element = TYPE_NAME, Owner = ZephraElement)]
public sealed class ItemGridUI : UIBase
{
    public const string TYPE_NAME = "ItemGridUI";
    public const string SCROLL_DIRECTION_KEY = "direction";
    public const string DIMENSIONS_X_KEY = "dimensions_x";
    public const string DIMENSIONS_Y_KEY = "dimensions_y";
    public const string INTERNAL_PADDING_X_KEY = "internal_padding_x";
    public const string INTERNAL_PADDING_Y_KEY = "internal_padding_y";
    public const string EXTERNAL_PADDING_X_KEY = "external_padding_x";
    public const string EXTERNAL_PADDING_Y_KEY = "external_padding_y";
    public const string RENDERER_NAME_KEY = "renderer";

    /// <summary>
    /// Kept for OnToData; this class does not hand it to the grid, which gets its type provider in
    /// Initialize.
    /// </summary>
    private string? rendererName;
    private ScrollType scrollDirection;
    private IntVector2 dimensions;
    private IntVector2 internalPadding;
    private IntVector2 externalPadding;

    /// <summary>Raised when the grid is scrolled, except when it reaches its very end.</summary>
    public event Action? OnScrolled;

    /// <summary>
    /// Looked up on first use and then cached. A lookup that finds nothing is not cached, so the
    /// next access searches again.
    /// </summary>
    private ItemGrid Grid => field ??= this.Get<ItemGrid>()!;

    public override string GetTypeName() => TYPE_NAME;

    public override void Generate()
    {
    }

    public void Initialize(IRendererModelProvider modelProvider, IRendererTypeProvider typeProvider)
    {
        Grid.SetModelProvider(modelProvider);
        Grid.SetTypeProvider(typeProvider);
        // Removing the handler first keeps a repeated Initialize from registering it twice, which
        // would raise OnScrolled twice per movement.
        Grid.ScrollRect.Moved.Remove(OnMoved);
        Grid.ScrollRect.Moved.Add(OnMoved);
    }

    /// <summary>Returns to the beginning. Call it when the providers supply other models.</summary>
    public void Restart() => Grid.Reset();

    public void SetScrollDirection(ScrollType direction)
    {
        scrollDirection = direction;
        Grid.SetScrollType(direction);
    }

    /// <summary>Sets the number of columns, or of rows if the grid scrolls sideways. Of the two numbers the larger one is used.</summary>
    public void SetDimensions(IntVector2 value)
    {
        // Both numbers are kept for saving although the grid receives one: (1, 4) gives a count of
        // 4 but is written back as 1 and 4.
        dimensions = value;
        Grid.ConstraintCount = Math.Max(value.X, value.Y);
    }

    public void SetInternalPadding(IntVector2 value)
    {
        internalPadding = value;
        Grid.Spacing = new Vector2(value.X, value.Y);
    }

    public void SetExternalPadding(IntVector2 value)
    {
        externalPadding = value;
        Grid.Padding = new Padding(value.X, value.X, value.Y, value.Y);
    }

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        base.OnSetPropertiesFromData(data);
        // A missing key keeps the former name, while a value that is not a string clears it.
        if (data.TryGetValue(RENDERER_NAME_KEY, out var name))
            rendererName = name as string;
        // The current values serve as fallbacks, so data without these keys leaves the settings as
        // they were.
        SetScrollDirection(data.GetEnumFromInt(SCROLL_DIRECTION_KEY, scrollDirection));
        SetDimensions(data.GetIntPair(DIMENSIONS_X_KEY, DIMENSIONS_Y_KEY, dimensions));
        SetInternalPadding(data.GetIntPair(INTERNAL_PADDING_X_KEY, INTERNAL_PADDING_Y_KEY, internalPadding));
        SetExternalPadding(data.GetIntPair(EXTERNAL_PADDING_X_KEY, EXTERNAL_PADDING_Y_KEY, externalPadding));
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        base.OnToData(data);
        data.Add(DIMENSIONS_X_KEY, dimensions.X);
        data.Add(DIMENSIONS_Y_KEY, dimensions.Y);
        data.Add(SCROLL_DIRECTION_KEY, (int)scrollDirection);
        data.Add(RENDERER_NAME_KEY, rendererName);
        data.Add(EXTERNAL_PADDING_X_KEY, externalPadding.X);
        data.Add(EXTERNAL_PADDING_Y_KEY, externalPadding.Y);
        data.Add(INTERNAL_PADDING_X_KEY, internalPadding.X);
        data.Add(INTERNAL_PADDING_Y_KEY, internalPadding.Y);
    }

    protected override void OnDestroyed()
    {
        // The grid or its scroll rect may be gone before this element, so both are checked before
        // unsubscribing.
        if (Grid.IsAlive())
            Grid.ScrollRect.OrNull()?.Moved.Remove(OnMoved);
        base.OnDestroyed();
    }

    private void OnMoved(Vector2 position)
    {
        // Only an exact zero in both coordinates is held back; (0, 0.01) still reaches the
        // receivers.
        if (position != Vector2.Zero)
            Receivers.Tell(OnScrolled, static receiver => receiver());
    }
}
