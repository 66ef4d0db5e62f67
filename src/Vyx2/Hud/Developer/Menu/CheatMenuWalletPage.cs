/*
 * Changes the signed-in player's wallet by the amount in the field. The buttons pair a cheat,
 * Deposit or Charge, with a currency, and Run checks the input, awaits the cheat and shows the
 * outcome. Giving takes one request; taking needs a reservation that is then consumed.
 */
using System.Globalization;
using Engine.Text;
using Engine.UI;
using Vyx2.Account;

namespace Vyx2.Hud;

/// <summary>Gives the player currency or takes it away. Fame can only be given, and raises his level.</summary>
public sealed class CheatMenuWalletPage : Component
{
    [Authored]
    private InputField Amount { get; set; } = null!;

    [Authored]
    private TextGraphic InfoText { get; set; } = null!;

    [Authored]
    private Button AddCoins { get; set; } = null!;

    [Authored]
    private Button AddDiamonds { get; set; } = null!;

    [Authored]
    private Button TakeCoins { get; set; } = null!;

    [Authored]
    private Button TakeDiamonds { get; set; } = null!;

    [Authored]
    private Button AddFame { get; set; } = null!;

    private static VYX2_CheatsService Cheats => Shared<VYX2_CheatsService>.Instance;

    protected override void OnStarted()
    {
        Amount.SetSilently("1000");
        AddCoins.Clicked.Add(() => Run(Deposit, "soft"));
        AddDiamonds.Clicked.Add(() => Run(Deposit, "hard"));
        AddFame.Clicked.Add(() => Run(Deposit, "fame"));
        TakeCoins.Clicked.Add(() => Run(Charge, "soft"));
        TakeDiamonds.Clicked.Add(() => Run(Charge, "hard"));
    }

    /// <summary>
    /// The conditions are tested in order, so nothing is sent without a profile and a valid amount.
    /// Only digits are accepted: "-5", "1,000" and "3000000000", which is too large for an int, are
    /// refused, while "0" passes.
    /// </summary>
    private void Run(Func<string, string, int, Task<bool>> cheat, string currency)
    {
        Tell().Detach("The wallet could not be changed");

        async Task Tell() => InfoText.Text =
            Current.Profile?.Id is not { } profileId ? "Nobody is signed in."
            : !int.TryParse(Amount.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var amount) ? "That is no amount."
            : await cheat(profileId, currency, amount) ? "Done."
            : "Refused: the wallet has too little, or the backend runs without --developer.";
    }

    private Task<bool> Deposit(string profileId, string currency, int amount) => Cheats.VYX2_DepositToWallet(profileId, currency, amount).TrySend(Lifetime);

    /// <summary>
    /// The second request needs the id that the first returns. Without an id it is not sent and the
    /// result is false.
    /// </summary>
    private async Task<bool> Charge(string profileId, string currency, int amount) =>
        await Cheats.VYX2_CreateReservation(profileId, currency, amount).TrySend(Lifetime) is { } reservation
        && await Cheats.VYX2_ConsumeReservation(profileId, reservation).TrySend(Lifetime);
}
