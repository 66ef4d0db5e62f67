/*
 * Adds play and stop buttons to the cell of a piece of music. The current piece is static state
 * shared by the cells, and Play changes it and tells the listeners. Each cell listens from OnAwake
 * to OnDestroyed and derives its buttons from the shared piece, so starting one piece also
 * switches the buttons of the previous one back.
 */
using Engine.UI;

namespace Vyx2.Shops;

/// <summary>The cell of a piece of music, which the player can listen to. Only one piece plays at a time.</summary>
public sealed class MyHomeMusicShopItemRenderer : GenericItemRenderer
{
    private static readonly StaticState<MusicItemRelation?> Playing = new(() => null);
    private static readonly StaticState<Action?> Listeners = new(() => null);

    public static event Action CurrentMusicPlayingUpdatedEvent
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    public static MusicItemRelation? ItemRelationCurrentlyPlaying => Playing.Value;

    [Authored]
    private Button PlayMusicButton { get; set; } = null!;

    [Authored]
    private Button StopMusicButton { get; set; } = null!;

    /// <summary>
    /// Without the null check, an empty cell would count as playing while no music is on, since
    /// both sides are null.
    /// </summary>
    private bool IsPlaying => Model is not null && Model == Playing.Value;

    /// <summary>Plays the piece and stops the previous one; null only stops the music.</summary>
    public static void Play(MusicItemRelation? music)
    {
        // Set before the listeners are told, because they read it to update their buttons.
        Playing.Value = music;
        Receivers.Tell(Listeners.Value, static listener => listener());
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        PlayMusicButton.Clicked.Add(() => Play(Model as MusicItemRelation));
        StopMusicButton.Clicked.Add(() => Play(null));
        CurrentMusicPlayingUpdatedEvent += UpdateButtons;
        this.Listen<ShopUIEvent>(HandleShopUIEvent);
    }

    protected override void OnDestroyed()
    {
        // The event is static and outlives the cell, so it would keep calling a destroyed one.
        CurrentMusicPlayingUpdatedEvent -= UpdateButtons;
        base.OnDestroyed();
    }

    protected override void Render()
    {
        base.Render();
        UpdateButtons();
    }

    protected override void ResetView()
    {
        base.ResetView();
        UpdateButtons();
    }

    protected override void OnIsSelectedChanged(IUsableItem item)
    {
        base.OnIsSelectedChanged(item);
        // Selecting starts the piece; deselecting does not stop it here.
        if (item.IsSelected)
            Play(item as MusicItemRelation);
    }

    protected override void OnIsUsedChanged(IUsableItem item)
    {
        base.OnIsUsedChanged(item);
        // Only the cell of the current piece may stop the music. If use passes from A to B while B
        // plays, A's cell leaves it on.
        if (!item.IsUsed && IsPlaying)
            Play(null);
    }

    private void UpdateButtons()
    {
        // An empty cell shows neither button.
        PlayMusicButton.OrNull()?.SceneObject.SetActive(Model is not null && !IsPlaying);
        StopMusicButton.OrNull()?.SceneObject.SetActive(IsPlaying);
    }

    private void HandleShopUIEvent(ShopUIEvent e)
    {
        if (e.Type == ShopUIEvent.EventType.Hide && IsPlaying)
            Play(null);
    }
}
