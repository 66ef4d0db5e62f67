/*
 * Names sound events for AudioMappingController. A value has to equal an EventName in the audio
 * settings, including case; otherwise PlaySound logs a warning and returns null.
 */
namespace Vyx2.Assets;

public static class SoundConstants
{
    public const string Speechbubble = "speechbubble";
    public const string ButtonBuyJokerPanel = "btn_buy_joker_panel";
    public const string ButtonBuyWhatAreYouWearing = "btn_buy_what_are_you_wearing";
    public const string ButtonBuyLooks = "btn_buy_looks";
    public const string RewardsFameClaimed = "rewards_fame_claimed";
    /// <summary>
    /// The text has "sc" where the field has Glintcoin, so it cannot be derived from the field's
    /// name.
    /// </summary>
    public const string RewardsGlintcoinClaimed = "rewards_sc_claimed";
    public const string RewardsDiamondClaimed = "rewards_diamond_claimed";
    public const string SendMessage = "send_message";
}
