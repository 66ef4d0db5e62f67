/*
 * Holds the table that tells the game's screens how the kinds of creation differ: looks, art
 * books, movies, homes and statuses. Callers look up an entry by the store's type string with
 * Find, or walk through All, and then read its keys or call its delegates. GateOf builds on Find
 * and reaches through the entry to its studio settings. Looks, art books and movies have such
 * settings and share OpenPreview; homes and statuses have none and are opened through their owner.
 * The table is built once, when the class is initialized, and the same entries are handed to every
 * caller.
 */
using Vyx2.Core;
using Vyx2.Hud;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.Creations;

/// <summary>
/// Both lookups accept a type that is not in the table. Find then returns null, and GateOf turns
/// that null, like a null Studio, into LevelGatedFeature.None. For example, the movie type gives
/// LevelGatedFeature.MovieStudio, while the home type gives None because its Studio is null. None
/// therefore does not prove that a type is known or has an editor; a caller who needs that must
/// check Find and Studio.
/// </summary>
public static class CreationKinds
{
    /// <summary>The text key of a button that shows a creation or what is written about it.</summary>
    public const string ShowKey = "VYX2_GIFTS_OPEN";

    /// <summary>
    /// Type strings must stay unique, because Find returns the first entry that matches exactly,
    /// including case, and would never reach a second one. The properties are required, so an entry
    /// that omits one does not compile; a kind without a studio or without quests for making it
    /// says so with null or an empty array. The delegates run only when a screen calls them, so
    /// each call of CreateRenderer or CreateUpdate gives a new object, whereas the entries
    /// themselves are shared.
    /// </summary>
    public static IReadOnlyList<CreationKind> All { get; } =
    [
        new()
        {
            // Looks are the one kind with studio settings but no editor scene, so code that reads
            // EditorScene must handle null even when Studio is set. Their pictures are upright: at
            // a ratio of 0.599, a picture 100 units high is 59.9 wide, while art books and movies
            // are square.
            Type = UGCTypeStrings.Looks,
            Studio = new()
            {
                EditorScene = null,
                Gate = LevelGatedFeature.None,
                Preview = "config/Looks (UGCPreviewModel)",
                CreateRenderer = () => new AssetImagePreviewRenderer(),
                PictureRatio = 0.599f,
                CreateUpdate = privacy => new UpdateLooksUGCSequence { SuggestedPrivacy = privacy },
                NameKey = "VYX2_LOOK",
                UnfinishedKey = "VYX2_UGC_UNFINISHED_LOOK",
                PublishKey = "VYX2_UGC_LOOKS_HEADER_SAVE",
                TitleHintKey = "VYX2_UGC_LOOKS_PUBLISH_TEXTFIELD",
                LimitOfDayKey = "VYX2_UGC_DAILYLIMIT_LOOKS_FIRSTTEXT",
                LeftTodayKey = "VYX2_UGC_DAILYLIMIT_LOOKS_SECONDTEXT",
                Showing = Wish.ShowLook,
                Origin = "looks_editor",
                SubmittedKey = "VYX2_COMPETITION_POPUP_YOUSUBMITTED_LOOK",
            },
            Open = OpenPreview,
            OpenKey = ShowKey,
            CreatedKey = "VYX2_ACTIVITYBAR_NOT_NEWLOOK",
            CommentedKey = "VYX2_ACTIVITYBAR_NOT_COMMENTLOOK",
            ActivityIconStyle = "5596c53b-c10d-44a8-8fd9-1d0afcd05e88",
            IsNewsOnceCreated = true,
            BubbleSize = config => config.Looks,
            LoveGoal = DailyQuestId.RandomDailyLikeLook,
            CreateGoals = [DailyQuestId.RandomDailyCreateLook],
        },
        new()
        {
            Type = UGCTypeStrings.ArtBooks,
            Studio = new()
            {
                EditorScene = "ArtBook",
                Gate = LevelGatedFeature.None,
                Preview = "config/Artbooks (UGCPreviewModel)",
                CreateRenderer = () => new ArtBookPreviewRenderer(),
                PictureRatio = 1f,
                CreateUpdate = privacy => new UpdateArtBooksUGCSequence { SuggestedPrivacy = privacy },
                NameKey = "VYX2_ARTBOOK",
                UnfinishedKey = "VYX2_UGC_UNFINISHED_ARTBOOK",
                PublishKey = "VYX2_ARTBOOKS_PUBLISH",
                TitleHintKey = "VYX2_ARTBOOK_NAME",
                LimitOfDayKey = "VYX2_UGC_DAILYLIMIT_ARTBOOKS_FIRSTTEXT",
                LeftTodayKey = "VYX2_UGC_DAILYLIMIT_ARTBOOKS_SECONDTEXT",
                Showing = Wish.ShowPage,
                Origin = "artbook_editor",
                SubmittedKey = "VYX2_COMPETITION_POPUP_YOUSUBMITTED_AB",
            },
            Open = OpenPreview,
            OpenKey = ShowKey,
            CreatedKey = "VYX2_ACTIVITYBAR_NOT_NEWARTBOOK",
            CommentedKey = "VYX2_ACTIVITYBAR_NOT_COMMENTARTBOOK",
            ActivityIconStyle = "5b5f2a08-0838-48ae-b316-b07a060b05a3",
            IsNewsOnceCreated = true,
            BubbleSize = config => config.Artbooks,
            LoveGoal = DailyQuestId.RandomDailyLikeArtbook,
            CreateGoals = [DailyQuestId.RandomDailyCreateArtbook, DailyQuestId.RandomDailyCreateArtbookWithMusic, DailyQuestId.RandomDailyCreateArtbookWithShape],
        },
        new()
        {
            Type = UGCTypeStrings.Movies,
            Studio = new()
            {
                EditorScene = "MovieStudio",
                Gate = LevelGatedFeature.MovieStudio,
                Preview = "config/Movies (UGCPreviewModel)",
                CreateRenderer = () => new MoviePreviewRenderer(),
                PictureRatio = 1f,
                CreateUpdate = privacy => new UpdateMoviesUGCSequence { SuggestedPrivacy = privacy },
                NameKey = "VYX2_MOVIE",
                UnfinishedKey = "VYX2_UGC_UNFINISHED_MOVIE",
                PublishKey = "VYX2_MOVIES_PUBLISH",
                TitleHintKey = "VYX2_MOVIES_NAME",
                LimitOfDayKey = "VYX2_UGC_DAILYLIMIT_MOVIES_FIRSTTEXT",
                LeftTodayKey = "VYX2_UGC_DAILYLIMIT_MOVIES_SECONDTEXT",
                Showing = Wish.ShowMovie,
                Origin = "movies_editor",
                SubmittedKey = "VYX2_COMPETITION_POPUP_YOUSUBMITTED_MOVIE",
            },
            Open = OpenPreview,
            OpenKey = ShowKey,
            CreatedKey = "VYX2_ACTIVITYBAR_NOT_NEWMOVIES",
            CommentedKey = "VYX2_ACTIVITYBAR_NOT_COMMENTMOVIES",
            ActivityIconStyle = "03dac228-bfb5-4bc4-95fa-c3576e23bde8",
            IsNewsOnceCreated = true,
            BubbleSize = config => config.Movies,
            LoveGoal = DailyQuestId.RandomDailyLikeMovie,
            CreateGoals = [DailyQuestId.RandomDailyCreateMovie, DailyQuestId.RandomDailyCreateMovieWithMusic, DailyQuestId.RandomDailyCreateMovieWithShape],
        },
        new()
        {
            Type = UGCTypeStrings.MyHome,
            Studio = null,
            Open = (_, ownerId) => GoToMyHomePrompt.Show(ownerId),
            OpenKey = "VYX2_VISIT",
            CreatedKey = "VYX2_ACTIVITYBAR_NOT_UPDATEDHOME",
            CommentedKey = "VYX2_ACTIVITYBAR_NOT_COMMENTHOME",
            ActivityIconStyle = "4e86a852-6929-4d34-b79a-67b4f4c7b4e1",
            IsNewsOnceCreated = false,
            BubbleSize = config => config.MyHome,
            LoveGoal = DailyQuestId.RandomDailyLikeHome,
            CreateGoals = [],
        },
        new()
        {
            Type = UGCTypeStrings.WAYD,
            Studio = null,
            Open = (_, ownerId) => EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE_ID, ownerId)),
            OpenKey = ShowKey,
            CreatedKey = "VYX2_ACTIVITYBAR_NOT_NEWSTATUS",
            CommentedKey = "VYX2_ACTIVITYBAR_NOT_COMMENTSTATUS",
            ActivityIconStyle = "eb5eee76-132b-48b5-8fb4-ed930d4ae011",
            IsNewsOnceCreated = true,
            BubbleSize = config => config.WAYD,
            LoveGoal = DailyQuestId.RandomDailyLikeStatus,
            CreateGoals = [DailyQuestId.RandomDailyCreateStatus],
        },
    ];

    /// <summary>Returns null for kinds that the store has but no screen shows, such as avatars.</summary>
    public static CreationKind? Find(string? type) => All.FirstOrDefault(kind => kind.Type == type);

    /// <summary>What a player has to be allowed to use before he can make a creation of the type.</summary>
    public static LevelGatedFeature GateOf(string? type) => Find(type)?.Studio?.Gate ?? LevelGatedFeature.None;

    /// <summary>
    /// Passes the creation's id on unchanged, even if it is null. The owner's id is unused and only
    /// there to fit the signature of Open, which homes and statuses need because they do the
    /// reverse: they ignore the creation's id and go by the owner.
    /// </summary>
    private static void OpenPreview(string? id, string ownerId) => FeatureManager.Instance.OpenFeature(FeatureType.UGCPreview, new UGCPreviewPayload { UgcId = id });
}
