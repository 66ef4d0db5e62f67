/*
 * Holds the string ids by which a daily goal is recognised wherever quests are handled.
 * DailyQuestRenderer pairs a goal's DefinitionId with the QuestId of a DailyQuestRelation by
 * exact, case-sensitive comparison. The relation also builds the default picture name and text
 * keys from that id, so changing a value here changes more than a lookup. Because the values are
 * constants, assemblies that use them contain copies and must be recompiled after a change.
 */
namespace Vyx2.Quests;

/// <summary>Ids of the daily goals. The game also uses them to report the actions that count for these goals.</summary>
public static class DailyQuestId
{
    /// <summary>
    /// With this value as QuestId and nothing else set, the picture is
    /// "goals/daily_spend_glintcoins" and the text key is "VYX2_DAILY_SPEND_GLINTCOINS".
    /// </summary>
    public const string DailySpendGlintcoins = "daily_spend_glintcoins";
    public const string DailySpendDiamonds = "daily_spend_diamonds";
    public const string DailyPetPets = "daily_pet_pets";
    public const string DailyQuizPlay = "daily_quiz_play";
    public const string DailyOpenGiftNormal = "daily_open_gift_normal";
    public const string DailyOpenGiftVip = "daily_open_gift_vip";
    /// <summary>
    /// The value says quiz where the name says mini game. Pictures and texts follow the value, for
    /// example "VYX2_DAILY_QUIZ_NUMBER_ONE".
    /// </summary>
    public const string DailyMiniGameNumberOne = "daily_quiz_number_one";
    /// <summary>
    /// The "random_" prefix is not what makes the renderer treat a goal as random: it takes the
    /// children of the quest with the id RandomDailyQuestParentId.
    /// </summary>
    public const string RandomDailyPlayQuizARound = "random_daily_play_quiz_a_round";
    public const string RandomDailyWinGlintcoinInQuiz = "random_daily_play_quiz_win_sc";
    public const string RandomDailyMakeFriend = "random_daily_make_friend";
    /// <summary>
    /// The value cannot be worked out from the name, which speaks of making a friend, so search for
    /// the value itself in configuration and texts.
    /// </summary>
    public const string RandomDailyMakeFriendInQuiz = "random_daily_play_quiz_with_friend";
    public const string RandomDailyVisitHome = "random_daily_visit_home";
    public const string RandomDailyVisitMyHome = "random_daily_visit_myhome";
    public const string RandomDailyEditMyHome = "random_daily_edit_myhome";
    public const string RandomDailyChangeMood = "random_daily_change_mood";
    public const string RandomDailyChangeOutfit = "random_daily_change_outfit";
    public const string RandomDailyChangeProfileAnimation = "random_daily_change_profile_anim";
    public const string RandomDailyChangeProfileBackground = "random_daily_change_profile_bg";
    public const string RandomDailyPetAPet = "random_daily_pet_a_pet";
    public const string RandomDailyPrivateMessage = "random_daily_private_message";
    /// <summary>
    /// The autograph ids shorten the word to "auto", and receiving one is "get_auto".
    /// </summary>
    public const string RandomDailyGiveAutograph = "random_daily_give_auto";
    public const string RandomDailyGiveAutographLvlOne = "random_daily_give_auto_level_one";
    public const string RandomDailyGiveAutographBelowLvlThree = "random_daily_give_auto_below_lvl_three";
    public const string RandomDailyReceiveAutograph = "random_daily_get_auto";
    public const string RandomDailyBuySomething = "random_daily_buy_something";
    public const string RandomDailyBuyClothes = "random_daily_buy_clothes";
    public const string RandomDailyBuyVipClothes = "random_daily_buy_vip_clothes";
    public const string RandomDailyBuyBeauty = "random_daily_buy_beauty";
    public const string RandomDailyBuyVipBeauty = "random_daily_buy_vip_beauty";
    public const string RandomDailyBuyVipItem = "random_daily_buy_vip_item";
    public const string RandomDailyBuyFurniture = "random_daily_buy_furniture";
    public const string RandomDailyBuyMood = "random_daily_buy_mood";
    public const string RandomDailyBuyEmote = "random_daily_buy_emote";
    public const string RandomDailyCreateLook = "random_daily_create_look";
    public const string RandomDailyCreateStatus = "random_daily_create_status";
    public const string RandomDailyCreateArtbook = "random_daily_create_artbook";
    public const string RandomDailyCreateMovie = "random_daily_create_movie";
    /// <summary>
    /// Begins with the whole id of RandomDailyCreateArtbook, so comparing only the start of an id
    /// would confuse the two goals.
    /// </summary>
    public const string RandomDailyCreateArtbookWithMusic = "random_daily_create_artbook_with_music";
    public const string RandomDailyCreateArtbookWithShape = "random_daily_create_artbook_with_shape";
    public const string RandomDailyCreateMovieWithMusic = "random_daily_create_movie_with_music";
    public const string RandomDailyCreateMovieWithShape = "random_daily_create_movie_with_shape";
    public const string RandomDailyLikeLook = "random_daily_like_look";
    public const string RandomDailyLikeStatus = "random_daily_like_status";
    public const string RandomDailyLikeHome = "random_daily_like_home";
    public const string RandomDailyLikeArtbook = "random_daily_like_artbook";
    public const string RandomDailyLikeMovie = "random_daily_like_movie";
    public const string RandomDailyCommentMovie = "random_daily_comment_movie";
}
