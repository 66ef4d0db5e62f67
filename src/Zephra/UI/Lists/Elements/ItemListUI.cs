/*
 * Wraps an ItemList as a layout-file element, translating between stored data and the list's
 * settings. Generate creates the list and has to run before data is read or the column and row
 * counts are set. Reading happens in two steps: Read copies the data into the properties, then
 * ConfigureList applies them to the list while automatic layout is switched off. OnToData writes
 * the properties back under the same keys. Showing, updating and destroying the element are
 * forwarded to the list.
 */
using Engine.UI;

namespace Zephra.UI;

/// <summary>A list in a layout file. Screens add the models to its <see cref="ItemList"/>.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public class ItemListUI : UIBase, IPressHandler, ISelectionHandler
{
    public const string TypeName = "item-list";
    public const string DimensionsXKey = "dimensions_x";
    public const string DimensionsYKey = "dimensions_y";
    public const string InternalPaddingXKey = "internal_padding_x";
    public const string InternalPaddingYKey = "internal_padding_y";
    public const string ExternalPaddingXKey = "external_padding_x";
    public const string ExternalPaddingYKey = "external_padding_y";
    public const string DirectionKey = "direction";
    public const string RendererNameKey = "renderer";
    public const string LockScrollKey = "lock_scroll";
    public const string TopSpeedKey = "top_speed";
    public const string DecelerationKey = "deceleration";
    public const string ConstantSizeRenderersKey = "constant_size_renderers";

    /// <summary>
    /// Rounds the two speed settings when they are saved, so 6.12345 is written as 6.123.
    /// </summary>
    private const int Decimals = 3;

    /// <summary>
    /// Null until Generate has run. Lookups then return -1 or null and most forwarded calls do
    /// nothing, but SetColumnCount, SetRowCount and reading data require the list.
    /// </summary>
    protected ItemList? itemList;

    public ItemList.ScrollDirection Direction { get; private set; }

    public int CurrentColumns { get; private set; }

    public int CurrentRows { get; private set; }

    public IntVector2 InternalPadding { get; private set; }

    public IntVector2 ExternalPadding { get; private set; }

    public bool LockScroll { get; private set; }

    /// <summary>Whether the list is the selected object, because the player has pressed it last.</summary>
    public bool IsSelected { get; private set; }

    public bool ConstantSizeRenderers { get; private set; } = true;

    /// <summary>In screen lengths per second.</summary>
    public float TopSpeed { get; private set; } = 6f;

    /// <summary>In screen lengths per second, per second.</summary>
    public float Deceleration { get; private set; } = 4f;

    /// <summary>The class of the rows, as named in the layout file.</summary>
    public string? ItemRendererName { get; private set; }

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
        // The virtual factory lets a derived class supply its own kind of list, which is then
        // initialized in the same way.
        itemList = CreateItemList();
        itemList.Initialize(this);
    }

    public ItemList? GetItemList() => itemList;

    public int GetModelIndex(object model) => itemList?.GetModelIndex(model) ?? -1;

    public object? GetModelByIndex(int index) => itemList?.GetModelByIndex(index);

    /// <summary>
    /// Changes the list alone: ItemRendererName stays as it is, and that name is what OnToData
    /// writes.
    /// </summary>
    public void SetItemRendererType(string? typeName) => itemList?.SetItemRendererType(typeName);

    public void SetItemRendererType(Type? type) => itemList?.SetItemRendererType(type);

    public void Clear() => itemList?.Clear();

    /// <summary>Sets the number of columns for the next layout.</summary>
    public void SetColumnCount(int count)
    {
        // The count is stored in both places because OnToData writes the property, whereas Read
        // falls back on the list's own count.
        CurrentColumns = count;
        itemList!.AmountColumns = count;
    }

    /// <summary>Sets the number of rows for the next layout.</summary>
    public void SetRowCount(int count)
    {
        CurrentRows = count;
        itemList!.AmountRows = count;
    }

    public void OnPointerDown(PointerEvent e)
    {
        // An already selected list is not selected again. IsSelected changes in OnSelected and
        // OnDeselected, not here.
        if (App.Events.Selected != SceneObject)
            App.Events.Select(SceneObject);
    }

    public void OnPointerUp(PointerEvent e)
    {
    }

    public void OnSelected() => IsSelected = true;

    public void OnDeselected() => IsSelected = false;

    protected virtual ItemList CreateItemList() => new();

    protected override void OnEnabled() => itemList?.OnShown();

    protected internal override void OnUpdate()
    {
        base.OnUpdate();
        itemList?.Update();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        itemList?.Destroy();
    }

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        base.OnSetPropertiesFromData(data);
        // Held off until the end of ConfigureList, so that the single assignments do not each
        // cause a layout.
        itemList!.DisableAutoRebuildLayout();
        try
        {
            Read(data);
        }
        finally
        {
            // Runs even if Read throws, since otherwise automatic layout would stay off; the
            // exception still reaches the caller. Without a renderer key the list keeps its
            // present type, which SetItemRendererType may have set to something other than
            // ItemRendererName.
            ConfigureList(data.ContainsKey(RendererNameKey) ? RendererClasses.Find(ItemRendererName) : itemList.ItemRendererType);
        }
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        base.OnToData(data);
        data.Add(DimensionsXKey, CurrentColumns);
        data.Add(DimensionsYKey, CurrentRows);
        // Stored as a number, which Read turns back into the enum; renumbering the enum would
        // change the meaning of saved data.
        data.Add(DirectionKey, (int)Direction);
        data.Add(RendererNameKey, ItemRendererName);
        data.Add(ExternalPaddingXKey, ExternalPadding.X);
        data.Add(ExternalPaddingYKey, ExternalPadding.Y);
        data.Add(InternalPaddingXKey, InternalPadding.X);
        data.Add(InternalPaddingYKey, InternalPadding.Y);
        data.Add(LockScrollKey, LockScroll);
        data.Add(ConstantSizeRenderersKey, ConstantSizeRenderers);
        data.AddRounded(TopSpeedKey, TopSpeed, Decimals);
        data.AddRounded(DecelerationKey, Deceleration, Decimals);
    }

    private void Read(Dictionary<string, object?> data)
    {
        (CurrentColumns, CurrentRows) = data.GetIntPair(DimensionsXKey, DimensionsYKey, new IntVector2(itemList!.AmountColumns, itemList.AmountRows));
        // The nested dictionary can override the column count alone; without it, or without a
        // column number in it, UprightColumns stays unchanged.
        if (data.GetValueOrDefault(UprightPlace.Key) is Dictionary<string, object?> upright && upright.TryGetInt(DimensionsXKey, out var columns))
            itemList.UprightColumns = columns;
        InternalPadding = data.GetIntPair(InternalPaddingXKey, InternalPaddingYKey, InternalPadding);
        ExternalPadding = data.GetIntPair(ExternalPaddingXKey, ExternalPaddingYKey, ExternalPadding);
        Direction = data.GetEnumFromInt(DirectionKey, Direction);
        if (data.TryGetValue(RendererNameKey, out var name))
            ItemRendererName = name as string;
        // An unknown name is reported but does not stop the reading; an empty or missing name
        // passes silently. The check also covers a name kept from earlier data.
        if (!string.IsNullOrEmpty(ItemRendererName) && RendererClasses.Find(ItemRendererName) is null)
            Report.Error($"There is no item renderer '{ItemRendererName}'.", PlaceOf(this));

        // Each remaining setting falls back on its current value, so partial data changes only
        // what it contains.
        ConstantSizeRenderers = data.BoolOr(ConstantSizeRenderersKey, ConstantSizeRenderers);
        LockScroll = data.BoolOr(LockScrollKey, LockScroll);
        TopSpeed = data.FloatOr(TopSpeedKey, TopSpeed);
        Deceleration = data.FloatOr(DecelerationKey, Deceleration);
    }

    /// <summary>Applies all settings to the list, which then lays itself out only once.</summary>
    private async void ConfigureList(Type? rendererType)
    {
        var list = itemList!;
        list.AmountColumns = CurrentColumns;
        list.AmountRows = CurrentRows;
        list.Direction = Direction;
        (list.LockScroll, list.ConstantSizeRenderers) = (LockScroll, ConstantSizeRenderers);
        (list.InternalPadding, list.ExternalPadding) = (InternalPadding, ExternalPadding);
        list.SetTopSpeed(TopSpeed);
        list.SetDeceleration(Deceleration);
        list.SetItemRendererType(rendererType);
        // Comes last so that the layout sees all the settings. They are applied before the first
        // await, but the caller does not wait for the layout and may continue before it is
        // finished.
        await list.EnableAutoRebuildLayout();
    }
}
