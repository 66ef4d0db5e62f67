/*
 * Registers two context generators for all analytics events and starts the handler that ends
 * feature use on a change of scene. The user context is built anew from the current data models on
 * each call. The interaction context is instead stored by SetUserInteractionContext and handed out
 * once, so it has to be set just before the event that it belongs to, as
 * QuillfenFeatureUsageHandler does when a use ends. Both generators give null while nobody is
 * signed in.
 */
using System.Globalization;
using Vyx2.Account;
using Vyx2.Avatars;
using Zephra.Analytics;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Analytics;

/// <summary>Adds the player's progress to all analytics events, and the player whom he has met to the next one.</summary>
public static class QuillfenVYX2Setup
{
    public const string MALE = "male";
    public const string FEMALE = "female";

    private static readonly StaticState<ContextVyx2UserInteraction?> Interaction = new(() => null);
    private static readonly StaticState<QuillfenFeatureUsageHandler?> SceneListener = new(() => null);

    public static void Initialize()
    {
        ContextToEventLinker.AddLink(ContextToEventLinker.AllEvents, GenerateUserContextAsync);
        ContextToEventLinker.AddLink(ContextToEventLinker.AllEvents, GenerateUserInteractionContext);
        // The old handler is disposed first, because it would otherwise stay subscribed to
        // SceneLoaded beside the new one.
        SceneListener.Value?.Dispose();
        SceneListener.Value = new QuillfenFeatureUsageHandler();
    }

    public static ContextVyx2User? GenerateUserContextAsync()
    {
        if (!Current.IsSignedIn)
            return null;

        var experience = DataModels.Get<Experience>().ExperienceData;
        // The invariant culture keeps the number text the same on every device. Missing experience
        // data gives empty text for level and fame, while a currency missing from the wallet gives
        // null. "Boy" is reported as "male", and a gender other than "Boy" or "Girl" passes
        // through unchanged.
        return new ContextVyx2User
        {
            Gender = AvatarGender.GetGender() switch
            {
                "Boy" => MALE,
                "Girl" => FEMALE,
                var other => other,
            },
            Level = experience?.Level.ToString(CultureInfo.InvariantCulture) ?? "",
            BalanceFame = experience?.Xp.ToString(CultureInfo.InvariantCulture) ?? "",
            BalanceGlintCoins = BalanceOf("soft"),
            BalanceDiamonds = BalanceOf("hard"),
            BuildVersion = Managers.AppManager.GetCurrentBuildNumber().ToString(CultureInfo.InvariantCulture),
            GameVersion = ServiceLocator.GetInstance<IDeviceInfo>().ApplicationVersion,
            AssetType = "hd",
        };
    }

    /// <summary>Sets the other player whom the next event will name, whatever that event is about.</summary>
    public static void SetUserInteractionContext(Profile interactionProfile, string? interactionProfileLevel)
    {
        // Membership is read only for members, so IsMember has to imply that it is not null.
        // Others get DateTime.MinValue as their expiry.
        var expiry = interactionProfile.IsMember ? interactionProfile.Membership!.LastTierExpiry.UtcDateTime : DateTime.MinValue;
        Interaction.Value = new ContextVyx2UserInteraction
        {
            ProfileId = interactionProfile.Id,
            Level = interactionProfileLevel,
            Relation = interactionProfile.RelationshipState.ToString(),
            VipExpiry = DateString.ConvertDateTimeToDateString(expiry),
        };
    }

    public static ContextVyx2UserInteraction? GenerateUserInteractionContext()
    {
        if (!Current.IsSignedIn || string.IsNullOrEmpty(Interaction.Value?.ProfileId))
            return null;

        var interaction = Interaction.Value;
        // Clearing the stored value keeps later events from naming the same player; they get null
        // until a new one is set.
        Interaction.Value = null;
        return interaction;
    }

    /// <summary>Gives null for a currency that the player has never had.</summary>
    private static string? BalanceOf(string currency) =>
        DataModels.Get<Wallet>().CurrencyAmounts.TryGetValue(currency, out var amount) ? amount.ToString(CultureInfo.InvariantCulture) : null;
}
