/*
 * Keeps renderers in step with a list of models through callbacks set from outside. Models,
 * MakeRenderer and BindRenderer can be set in any order: each setter ends in Refresh, which shows
 * nothing until all three are there. RefreshRenderers then adds or removes renderers at the end of
 * the list and binds them; a subclass can override RenderersRequired and RefreshAllRenderers to
 * show just a part. The selection is stored as a model index and converted with
 * firstRendererIndex.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Zephra.UI;

/// <summary>Shows a list of models with one renderer for each.</summary>
public class ItemRendererView : Component, IItemRendererView
{
    private static readonly object[] EmptyModels = [];

    /// <summary>The model that each renderer showed last, even if the renderer has been unused since.</summary>
    private readonly ConditionalWeakTable<IItemRenderer, object> shown = [];
    private IList? modelsSource;
    private Func<IItemRenderer>? makeRenderer;
    private Action<IItemRenderer>? unmakeRenderer;
    private Action<IItemRenderer, int>? bindRenderer;
    private int selectedIndex = -1;
    private int firstRendererIndex;

    public event ItemRendererEventHandler? RendererClicked;

    public event ItemRendererEventHandler? RendererResized;

    public event Action? RenderersRefreshed;

    public event Action<int>? FirstRendererIndexChanged;

    [Authored]
    public RectTransform Container { get; private set; } = null!;

    [NotAuthored]
    public IList ModelsSource
    {
        get => modelsSource ?? EmptyModels;
        set
        {
            // Assigning the same list again also refreshes, which shows changes made inside it.
            modelsSource = value;
            Refresh();
        }
    }

    [NotAuthored]
    public Func<IItemRenderer>? MakeRenderer
    {
        get => makeRenderer;
        set
        {
            makeRenderer = value;
            // The present renderers come from the former callback, so they are given up before the
            // new one is used. Setting null leaves the view empty.
            ClearAllRenderers();
            Refresh();
        }
    }

    /// <summary>Takes back renderers that are no longer needed. If it is null, they are destroyed.</summary>
    [NotAuthored]
    public Action<IItemRenderer>? UnmakeRenderer
    {
        get => unmakeRenderer;
        set => unmakeRenderer = value;
    }

    [NotAuthored]
    public Action<IItemRenderer, int>? BindRenderer
    {
        get => bindRenderer;
        set
        {
            bindRenderer = value;
            ClearAllRenderers();
            Refresh();
        }
    }

    /// <summary>The index of the model that the first renderer shows.</summary>
    [NotAuthored]
    public int FirstRendererIndex
    {
        get => firstRendererIndex;
        // Records the position and tells the receivers, but binds nothing; the caller has to do
        // that, as the grid does after recycling.
        set
        {
            if (value == firstRendererIndex)
                return;

            firstRendererIndex = value;
            Receivers.Tell(FirstRendererIndexChanged, value, static (receiver, index) => receiver(index));
        }
    }

    [NotAuthored]
    public int SelectedIndex
    {
        get => selectedIndex;
        // The value is not checked against the list. An index without a renderer, such as -1 or
        // one scrolled out of view, is kept, and SelectableAt returns null for it.
        set
        {
            if (value == selectedIndex)
                return;

            SelectableAt(SelectedRendererIndex)?.Deselect();
            selectedIndex = value;
            SelectableAt(SelectedRendererIndex)?.Select();
        }
    }

    /// <summary>The selected index, counted from the first renderer instead of the first model.</summary>
    [NotAuthored]
    public int SelectedRendererIndex
    {
        // With a first index of 8, selected model 10 is renderer 2, while model 3 gives -5, which
        // is no valid renderer index.
        get => selectedIndex - firstRendererIndex;
        set => SelectedIndex = value + firstRendererIndex;
    }

    public virtual int RenderersRequired => ModelsSource.Count;

    /// <summary>The renderers in their order on the screen.</summary>
    protected List<IItemRenderer> ItemRenderers { get; } = [];

    /// <summary>
    /// As an unsigned number, -1 becomes 4294967295, so a single comparison rejects both negative
    /// and too large indices.
    /// </summary>
    public bool IsRendererIndexValid(int index) => (uint)index < (uint)ItemRenderers.Count;

    public bool HasValidDataAndBindings() => modelsSource is not null && makeRenderer is not null && bindRenderer is not null;

    public virtual void Refresh()
    {
        if (!HasValidDataAndBindings())
        {
            ClearAllRenderers();
            return;
        }

        RefreshRenderers();
        // Not raised when RefreshRenderers is called directly, as the grid does in OnFrame and
        // while recycling.
        Receivers.Tell(RenderersRefreshed, static receiver => receiver());
    }

    public virtual void ClearAllRenderers()
    {
        while (ItemRenderers.Count > 0)
            RemoveLastRenderer();
    }

    /// <summary>Adds or removes renderers until there are as many as needed, and updates them all.</summary>
    public virtual void RefreshRenderers()
    {
        if (!HasValidDataAndBindings() || RenderersRequired <= 0)
        {
            ClearAllRenderers();
            return;
        }

        // Removing from the end leaves the indices of the other renderers unchanged.
        while (ItemRenderers.Count > RenderersRequired)
            RemoveLastRenderer();
        while (ItemRenderers.Count < RenderersRequired)
            AddRenderer();
        RefreshAllRenderers();
    }

    public virtual void RefreshAllRenderers()
    {
        for (var i = 0; i < ItemRenderers.Count; i++)
            Bind(ItemRenderers[i], i);
    }

    protected void Bind(IItemRenderer renderer, int index)
    {
        var model = ModelsSource[index]!;
        // Renew is called for a renderer's first model and for one that is not equal to the last.
        // The binding below runs in either case, so changes inside the same model still appear.
        // Models must not be null, as Equals is called on them.
        if (!shown.TryGetValue(renderer, out var before) || !model.Equals(before))
            App.Events.Renew(renderer.RectTransform.SceneObject);
        // The table holds its keys weakly, so entries of destroyed renderers need no removal.
        shown.AddOrUpdate(renderer, model);
        bindRenderer!(renderer, index);
    }

    protected ISelectable? SelectableAt(int rendererIndex) => IsRendererIndexValid(rendererIndex) ? ItemRenderers[rendererIndex] as ISelectable : null;

    private void AddRenderer()
    {
        var renderer = makeRenderer!();
        renderer.RectTransform.SetParent(Container, keepWorldPlacement: false);
        // Puts the renderer behind its siblings, to match its place at the end of ItemRenderers; a
        // reused one may have had another place.
        renderer.RectTransform.SiblingIndex = int.MaxValue;
        renderer.Clicked += OnClicked;
        renderer.Resized += OnResized;
        ItemRenderers.Add(renderer);
        if (SelectedRendererIndex == ItemRenderers.Count - 1)
            (renderer as ISelectable)?.Select();
    }

    private void RemoveLastRenderer()
    {
        var renderer = ItemRenderers[^1];
        ItemRenderers.RemoveAt(ItemRenderers.Count - 1);
        // A pooled renderer can come back through AddRenderer; with the old handlers still
        // attached, it would report each click twice.
        renderer.Clicked -= OnClicked;
        renderer.Resized -= OnResized;
        // After the removal, Count equals the index that the renderer had: the last of five had
        // index 4, and four remain. Deselecting keeps a reused renderer from looking selected.
        if (SelectedRendererIndex == ItemRenderers.Count)
            (renderer as ISelectable)?.Deselect();
        if (unmakeRenderer is not null)
            unmakeRenderer(renderer);
        else if (renderer.IsAlive())
            renderer.RectTransform.SceneObject.Destroy();
    }

    private void OnClicked(IItemRenderer sender, ItemRendererEventArgs e)
    {
        // The selection changes first, so that receivers of the click already read the new
        // SelectedIndex.
        SelectedRendererIndex = ItemRenderers.IndexOf(sender);
        Receivers.Tell(RendererClicked, (sender, e), static (receiver, click) => receiver(click.sender, click.e));
    }

    private void OnResized(IItemRenderer sender, ItemRendererEventArgs e) =>
        Receivers.Tell(RendererResized, (sender, e), static (receiver, change) => receiver(change.sender, change.e));
}
