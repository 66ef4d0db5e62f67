using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Opens the screen with the news.</summary>
public sealed class NewsCenter : INewsCenter
{
    /// <summary>The places in the game to which a news item can lead. The backend sends a name or a number.</summary>
    public enum FeatureType
    {
        OPEN_VIP_SCREEN = 0,
        OPEN_SHOP = 1,
        OPEN_FEEDBACK = 2,
        OPEN_MOOD_SHOP = 3,
        OPEN_EMOTES_SHOP = 4,
        OPEN_DRESSING_ROOM = 5,
        OPEN_UGC_BROWSER = 6,
        OPEN_WHERE_TO = 7,
        OPEN_OWN_PROFILE = 8,
        OPEN_REDEEM_CODE = 9,
        OPEN_GAME_QUIZ = 10,
        OPEN_GAME_DRESS_UP = 11,
        OPEN_DAILY_QUEST_POPUP = 12,
        OPEN_HOW_TO_EARN = 13,
        OPEN_REWARD_CENTER = 14,
        OPEN_MOVIE_UGC_BROWSER = 15,
        OPEN_EMAIL_REGISTRATION = 16,
        OPEN_EXTERNAL_LINK = 17,
        OPEN_COMPETITION = 18,

        /// <summary>Leads to the room that the item names in place of an external link.</summary>
        OPEN_ROOM = 19,

        /// <summary>Leads to the same room. If the player is already there, opens his progress in the season.</summary>
        OPEN_SEASON = 20,
    }

    /// <summary>Opens the news at the side of the room. News that are already open are replaced.</summary>
    public static void OpenDocked()
    {
        foreach (var open in App.Scenes.FindAll<NewsCenterPanel>(includeInactive: true))
            open.Close();
        new LoadLayoutWithLoadable().Execute<NewsLayoutRight, NewsCenterPanel>(nameof(UIConfig.FixedLayers.Back));
    }

    public UILoadable Open() => new LoadLayoutWithLoadable().Execute<NewsLayoutCenter, NewsCenterPanel>(nameof(UIConfig.FixedLayers.Front));
}
