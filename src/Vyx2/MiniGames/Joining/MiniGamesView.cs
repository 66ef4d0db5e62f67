/*
 * Shows one card for each entry of MiniGameFactory.All and turns the choice of a card into an
 * OpenFeatureEvent that carries the game's type. The event is published before the view closes,
 * and a game with a ChosenStep then completes that step of the intro quest.
 */
using System.Numerics;
using Engine.UI;
using Vyx2.Core;
using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Lets the player choose a mini-game.</summary>
public sealed class MiniGamesView : View
{
    /// <summary>The width of a card, including the gap beside it.</summary>
    private const float CardWidth = 358f;

    [Authored]
    private MiniGameCard Card { get; set; } = null!;

    [Authored]
    private Transform Games { get; set; } = null!;

    [Authored]
    private Button BackButton { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        BackButton.Clicked.Add(Close);
        // The cards' width is added to the authored one: two games add 2 * 358 = 716.
        RectTransform.SizeDelta += new Vector2(MiniGameFactory.All.Count * CardWidth, 0f);
        foreach (var game in MiniGameFactory.All)
            Card.Instantiate(Games).Show(game, () => Choose(game));
    }

    protected override void OnRemoved()
    {
        // The button may already be destroyed when the view is removed, hence OrNull.
        BackButton.OrNull()?.Clicked.Remove(Close);
        base.OnRemoved();
    }

    private void Choose(MiniGameFactory game)
    {
        EventBus.Instance.Publish(new OpenFeatureEvent(OpenFeatureEventType.MiniGames, new MiniGamePayload(game.Type)));
        Close();
        // The task gets CancellationToken.None, so closing the view does not cancel it.
        if (game.ChosenStep is { } step)
            IntroQuest.TryComplete(CancellationToken.None, step).Detach("A step of the first quest did not end");
    }
}
