using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Opens the news, and knows the places that they lead to.</summary>
public sealed class NewsCenter : INewsCenter
{
    /// <summary>The backend names them, or gives their numbers.</summary>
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

        /// <summary>The room that the item names in the place of an external link.</summary>
        OPEN_ROOM = 19,

        /// <summary>The same room, and for whoever stands in it already the track of the season.</summary>
        OPEN_SEASON = 20,
    }

    /// <summary>Beside the room, in the place of news that are open.</summary>
    public static void OpenDocked()
    {
        foreach (var open in App.Scenes.FindAll<NewsCenterPanel>(includeInactive: true))
            open.Close();
        new LoadLayoutWithLoadable().Execute<NewsLayoutRight, NewsCenterPanel>(nameof(UIConfig.FixedLayers.Back));
    }

    public UILoadable Open() => new LoadLayoutWithLoadable().Execute<NewsLayoutCenter, NewsCenterPanel>(nameof(UIConfig.FixedLayers.Front));
}
