/*
 * Holds a fixed table of room actions, from which a program can learn the number, names and fields
 * of each kind without loading the game's classes. Each entry of All passes its fields as one
 * compact string, which the constructor splits into the Fields dictionary, from field name to kind
 * of value. The fields WaitToFinish and Local are put in front of every string, so each form has
 * them. Instances do not change after construction, and the two flags have private setters, so
 * they can be set only inside this class, as the table does.
 */
namespace ContentFormat;

/// <summary>
/// Describes a kind of room action and its fields in a prop's file, for programs that do not
/// contain the game's classes. A test compares this list with the classes.
/// </summary>
/// <param name="fields">Groups with commas between them: a kind of value, then the names of the fields of that kind.</param>
public sealed class RoomActionForm(int number, string name, string className, string fields)
{
    /// <summary>
    /// In number 6, "text Name, bool Looped ResetBeforePlaying, whole PropId" makes Name a text,
    /// Looped and ResetBeforePlaying bools and PropId a whole. The first word of a group is the
    /// kind, so "map Fields" in 20 has the kind map, while "text map" in 28 is a text field called
    /// map. An empty string leaves just the two common fields. Naming a field twice in one entry,
    /// or repeating WaitToFinish or Local, throws while the table is built and makes the whole
    /// class unusable. Kinds are not checked here, so a misspelt one goes through unnoticed.
    /// </summary>
    public static IReadOnlyList<RoomActionForm> All { get; } =
    [
        new(1, "WalkToCoordinates", "WalkToCoordinatesAction", "vector Pos, number RandomRadius") { IsWaitedFor = true },
        new(2, "PlayAvatarAnimation", "PlayAvatarAnimationAction", "text Name, bool Looped UseRandomStart UseRandomTimeScale"),
        new(3, "ExecuteWendleEvent", "ExecuteWendleEventAction", "text Label"),
        new(4, "PlayPropAnimation", "PlayPropAnimationAction", "text Name, bool Looped ResetBeforePlaying"),
        new(5, "GoToRoom", "GoToRoomAction", "text Name") { IsLocal = true },
        new(6, "PlayAnimationOnADifferentProp", "PlayAnimationOnADifferentPropAction", "text Name, bool Looped ResetBeforePlaying, whole PropId"),
        new(10, "WalkAndDisappear", "WalkAndDisappearAction", "") { IsWaitedFor = true },
        new(11, "SetAvatarDirection", "SetAvatarDirectionAction", "direction Direction"),
        new(12, "PlayAnimationWithTransitionOut", "PlayAnimationWithTransitionOutAction", "text Name Transition, bool Looped UseRandomStart UseRandomTimeScale"),
        new(13, "FinishInteraction", "FinishInteractionAction", ""),
        new(14, "SetDefaultInteractionOption", "SetDefaultInteractionOptionAction", "whole InteractionOption"),
        new(15, "WaitForSkeletalAnimationEvent", "WaitForSkeletalAnimationEventAction", "text animationName, bool isPropAnimation isAvatarAnimation"),
        new(16, "ShowSpeechBubbleOnPropEvent", "ShowSpeechBubbleOnPropAction", "text LocalizationID FontColor BubbleColor, vector PositionOffset"),
        new(17, "ExecuteBehaviourAction", "ExecuteBehaviourAction", "text Label, bool LoadAction"),
        new(19, "OpenSeasonalEventConversationAction", "OpenSeasonalEventConversationAction", "text ConversationTemplateAddress") { IsLocal = true },
        new(20, "OpenUIByType", "OpenUIByTypeAction", "text LoadableType, layer Layer, bool DontDestroy, map Fields") { IsLocal = true },
        new(21, "OpenUIByResourceId", "OpenUIByResourceIdAction", "layer Layer, text Id, bool ShowOverlay CloseOnClickOutside DontDestroy") { IsLocal = true },
        new(22, "SendEvent", "SendEventAction", "text EventType, list Parameters ParameterTypes") { IsLocal = true },
        new(23, "SetActivity", "SetActivityAction", "text Activity, bool SavedAcrossChatroom"),
        new(24, "ResetActivity", "ResetActivityAction", ""),
        new(25, "PushAvatar", "PushAvatarAction", "vector Offset, number Time"),
        new(26, "WaitForSeconds", "WaitForSecondsAction", "number Seconds"),
        new(27, "OpenConversationEvent", "OpenConversationAction", "text ConversationId BoyShopConfigId GirlShopConfigId ConversationIdRemoteConfigKey BoyShopConfigIdRemoteConfigKey GirlShopConfigIdRemoteConfigKey, bool UseRemoteConfig") { IsLocal = true },
        new(28, "OpenConversationWithQuestEvent", "OpenConversationWithQuestStatusAction", "text map") { IsLocal = true },
        new(29, "EnableProp", "EnablePropAction", "bool EnableOwnProp Enable, text PickupType"),
        new(30, "ContinueOnlyIfActivityHasValue", "ContinueOnlyIfActivityHasValueAction", "bool ShouldContinue, text ActivityName"),
        new(31, "RemovePropModel", "RemovePropModelAction", "text OtherPickupType"),
        new(32, "AddPropModel", "AddPropModelAction", "text RoomType PickupType AssetName, bool UseRelativeCoordinates, vector Position") { IsLocal = true },
        new(33, "ShowImageBubbleOnPropEvent", "ShowImageBubbleOnPropAction", "text AssetKey BubbleColor, vector PositionOffset"),
        new(34, "PettingAPetEvent", "PettingAPetAction", "") { IsLocal = true },
        new(35, "PlaySound", "PlaySoundAction", "text SoundName, bool Looped Synchronize, number Volume"),
        new(36, "SetVisibilityForCarriableAction", "SetVisibilityForCarriableAction", "bool ShowCarriable"),
        new(37, "TeleportAvatar", "TeleportAvatarAction", "bool Global, vector Position"),
        new(38, "PerformItemActionTrigger", "PerformItemTriggerAction", "") { IsLocal = true },
        new(39, "OpenCompetition", "OpenCompetitionAction", "") { IsLocal = true },
        new(40, "OpenTemplate", "OpenTemplateAction", "text CatalogKey CatalogRemoteConfigKey, layer Layer, bool UseRemoteConfig") { IsLocal = true },
        new(41, "OpenWardrobe", "OpenWardrobeAction", "wardrobe WardrobeType") { IsLocal = true },
        new(42, "GoToDefaultRoom", "GoToDefaultRoomAction", "") { IsLocal = true },
        new(43, "ToggleSceneObject", "ChangePropVisibilityAction", "bool Enable, whole PropId"),
    ];

    /// <summary>
    /// Not the position in All: 7 to 9 and 18 are not used, so number 10 stands at index 6. Search
    /// by this value instead of indexing.
    /// </summary>
    public int Number => number;

    /// <summary>
    /// Cannot be derived from the class name: number 43 is ToggleSceneObject here but
    /// ChangePropVisibilityAction as a class, while number 17 has the same word for both.
    /// </summary>
    public string Name => name;

    /// <summary>
    /// The class name with its namespace, without an assembly: number 1 gives
    /// "IsometricRoom.RoomObjects.Actions.WalkToCoordinatesAction". It follows the class name, so
    /// changing Name leaves it as it is.
    /// </summary>
    public string StoredName => $"IsometricRoom.RoomObjects.Actions.{className}";

    /// <summary>The kind of value that each field takes.</summary>
    public IReadOnlyDictionary<string, string> Fields { get; } = $"bool WaitToFinish Local,{fields}"
        .Split(',', StringSplitOptions.RemoveEmptyEntries)
        .Select(group => group.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        .SelectMany(words => words[1..].Select(field => KeyValuePair.Create(field, words[0])))
        .ToDictionary();

    /// <summary>Whether the action concerns only the player who clicked.</summary>
    public bool IsLocal { get; private init; }

    /// <summary>
    /// Set for numbers 1 and 10, the two walking actions, and false for the rest. It belongs to the
    /// kind of action, whereas the field WaitToFinish is listed for every kind.
    /// </summary>
    public bool IsWaitedFor { get; private init; }
}
