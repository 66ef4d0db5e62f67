/*
 * Keeps one IDressUpState in step with the state in the service's game values. The service, the
 * controller and the intro may become ready in any order, so each of them leads to ChangeState,
 * which does nothing until all are. IsGameReady then holds a newcomer back until the game reaches
 * a state he can join; after that it lets later changes pass. A change ends the old state before
 * it enters the new one. Dispose drops the subscriptions and cancels the current state.
 */
namespace Vyx2.MiniGames;

/// <summary>Changes the stage's state when the server does. A new player waits for a state in which he can take part.</summary>
public sealed class DressUpStateMachine(DressUpController controller)
{
    private readonly IEventBus eventBus = ServiceLocator.GetInstance<IEventBus>();
    private IDressUpState? currentDressUpState;
    private DressUpService? service;
    private bool introHasBeenShown;
    /// <summary>
    /// Set once by IsGameReady and not reset, so the player is held back only when he joins.
    /// </summary>
    private bool gameFlowHasBeenEntered;

    public void SetService(DressUpService newService)
    {
        service = newService;
        service.Initialized += OnServiceInitialized;
    }

    public void IntroHasBeenShown()
    {
        introHasBeenShown = true;
        ChangeState();
    }

    /// <summary>Called when the player's avatar and the screen have loaded.</summary>
    public void ControllerInitialized() => ChangeState();

    public void Dispose()
    {
        service?.Initialized -= OnServiceInitialized;
        service?.StateChanged -= ChangeState;
        currentDressUpState?.Dispose();
        currentDressUpState = null;
    }

    private void OnServiceInitialized()
    {
        service!.Initialized -= OnServiceInitialized;
        service.StateChanged += ChangeState;
        ChangeState();
    }

    private void ChangeState()
    {
        if (service?.GameValues is not { } values || !controller.IsAlive() || !controller.Initialized || !IsGameReady(values))
            return;

        // This object is dropped if the type has not changed, so the constructors of the states
        // must not touch the stage.
        var next = Create(values.State);

        // A player who joins now has not seen how the curtains opened, so show him the outfits.
        var isFirst = currentDressUpState is null;
        if (isFirst && values is { State: GameState.rating_phase, ClothesShowOff: { } outfits })
            controller.Contestants.ShowSelectedOutfit(outfits);
        // Each state has a class of its own, so equal types mean that the state is still the same
        // and must not start again.
        if (currentDressUpState?.GetType() == next.GetType())
            return;

        currentDressUpState?.OnExit();
        // Set before OnEnter, so that a change raised during it finds the right state to leave.
        currentDressUpState = next;
        next.OnEnter();
        if (isFirst && values.State is GameState.dressup_phase or GameState.showoff_phase or GameState.rating_phase)
            controller.DressAgain();
    }

    private IDressUpState Create(GameState state) => state switch
    {
        GameState.waiting_for_players => new DressUpStateWaitingForPlayers(controller),
        GameState.game_start => new DressUpStateGameStart(controller),
        GameState.round_start => new DressUpStateRoundStart(controller, eventBus),
        GameState.show_challenge => new DressUpStateShowChallenge(controller),
        GameState.round_end => new DressUpStateRoundEnd(controller, eventBus),
        GameState.game_end => new DressUpStateGameEnd(controller, eventBus),
        GameState.dressup_phase => new DressUpStateDressUp(controller, eventBus),
        GameState.showoff_phase => new DressUpStateShowOff(controller),
        GameState.rating_phase => new DressUpStateRating(controller),
        GameState.winner_phase => new DressUpStateWinner(controller),
        _ => throw new ArgumentException($"[DressUpStateMachine] {state}::Is not handled"),
    };

    private bool IsGameReady(DressUpGameValue values)
    {
        if (gameFlowHasBeenEntered)
            return true;
        if (!values.IsInitialized || !introHasBeenShown)
            return false;

        // The guarded cases must come first: with dressup_phase and an empty wardrobe, the guard
        // fails and the case below returns false without a message.
        switch (values.State)
        {
            case GameState.waiting_for_players or GameState.game_start or GameState.round_start:
            case GameState.show_challenge when values.Theme is not null:
            case GameState.dressup_phase when values.Wardrobe?.Items is { Length: > 0 }:
            case GameState.showoff_phase or GameState.rating_phase when values.ClothesShowOff?.AllPlayerOutfits is { Count: > 0 }:
                controller.DressUpUiModel?.SetGameText(null);
                return gameFlowHasBeenEntered = true;
            case GameState.show_challenge or GameState.dressup_phase or GameState.showoff_phase or GameState.rating_phase:
                return false;
            // round_end, winner_phase and game_end arrive here: the newcomer reads that he must
            // wait.
            default:
                controller.DressUpUiModel?.SetGameText(QuizConstants.WaitingForGame);
                return false;
        }
    }
}
