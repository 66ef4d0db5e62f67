/*
 * Explains one goal using the DailyQuestRelation passed in when the popup is opened.
 * DailyQuestRenderer packs it with CreateParametersObject, and SetupComponents unpacks it under
 * the same key.
 */
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>The popup that explains how to reach a daily goal.</summary>
public sealed class DailyQuestsTutorialPopup : UILoadable
{
    private const string RelationKey = "RELATION_KEY";

    private const string CloseButton = "aae3a355-a038-4a8c-8361-a7db0db7c633";
    private const string Picture = "fb9f9627-f467-4d99-94f5-f03ef244e61f";
    private const string Headline = "736eb554-7a97-4c12-aeab-0298ea32bb97";
    private const string Body = "14baa12e-be13-4eaa-9d8a-3dd08220c9a6";

    public static Dictionary<string, object?> CreateParametersObject(DailyQuestRelation relation) => new() { [RelationKey] = relation };

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "daily_task_info_popup";
        Failed += _ =>
        {
            Report.Error("The introduction to the daily quests could not be shown");
            Close();
        };
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<ButtonUI>(CloseButton)?.Clicked += Close;
        // The popup must be opened with the result of CreateParametersObject, since missing
        // parameters throw here.
        var relation = (DailyQuestRelation)Parameters![RelationKey]!;
        var picture = GetComponentById<DynamicImageUI>(Picture);
        // An image name that is not set falls back to the goal's picture, so only an explicitly
        // empty name hides the image.
        picture?.Visible = relation.TutorialImageName.Length > 0;
        if (relation.TutorialImageName.Length > 0)
            picture?.Load(relation.TutorialImageName);
        GetComponentById<TextUI>(Headline)?.SetLocalizeKey(relation.TutorialHeadlineLocalizationKey);
        // For the goal "daily_pet_pets" the default key is "VYX2_DAILY_PET_PETS_HOW".
        GetComponentById<TextUI>(Body)?.SetLocalizeKey(relation.TutorialBodyLocalizationKey);
    }
}
