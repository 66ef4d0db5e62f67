using Vyx2.Quests;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Asks for the title of a creation. The code that opens the popup also has to close it.</summary>
public class PublishUgcPopupTitleOnly : UILoadable
{
    private const string FormKey = "form";

    private InputFieldUI inputField = null!;
    private ButtonUI publishButton = null!;
    private bool isChecking;

    /// <summary>Raised with the title and the privacy.</summary>
    public event Action<string, string>? OnPublishPressed;

    public event Action? OnCancelPressed;

    /// <summary>Raised with the title whenever the player has changed it.</summary>
    public event Action<string>? TitleTyped;

    protected virtual string InputFieldId => "36cf11f7-6678-477e-98ba-98eb168a1d0c";

    protected virtual string CancelButtonId => "efc5c20e-add3-4d3b-8f6c-3c328ce21597";

    protected virtual string PublishButtonId => "cfaab7e5-e4e9-4da5-a075-b8874697cc6a";

    protected virtual string TitleTextId => "eb139ac6-b923-4f52-8833-ecd5c317df7a";

    private bool InputNameIsFilled => inputField.GetEnteredTextTrimmed().Length > 0;

    protected PublishForm Form => (PublishForm)Parameters![FormKey]!;

    public static Dictionary<string, object?> CreateParameters(PublishForm form) => new() { [FormKey] = form };

    /// <summary>Waits for title and privacy. Gives null if the player has cancelled, or if other code has closed the popup.</summary>
    public async Task<(string Title, string Privacy)?> WaitForAnswer(CancellationToken token)
    {
        (string Title, string Privacy)? answer = null;
        var isCancelled = false;
        OnPublishPressed += (title, privacy) => answer = (title, privacy);
        OnCancelPressed += () => isCancelled = true;
        await App.Loop.Until(() => answer is not null || isCancelled || !this.IsOpen(), token);
        return answer;
    }

    /// <summary>Makes the title editable again, for a player who has to do something else before he can publish.</summary>
    protected void LetEdit() => PreCheckTextHandler.EnableInput(inputField.InputField, true);

    public virtual string GetPrivacy() => PrivacyStatusStrings.Public;

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "publish_ugc_popup_myhome";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        SetUpUI();
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_myhome_11_HomePublishDone);
    }

    protected virtual void SetUpUI()
    {
        inputField = Part<InputFieldUI>(InputFieldId);
        publishButton = this.OnClick(PublishButtonId, Publish)!;
        this.OnClick(CancelButtonId, () => OnCancelPressed?.Invoke());
        Part<TextUI>(TitleTextId).SetLocalizeKey(Form.HeadlineKey);
        inputField.Localize.SetKey(Form.HintKey);
        inputField.InputField.SetSilently(Form.Title ?? "");
        inputField.InputField.Changed.Add(OnValueChanged);
        ShowLength();
        publishButton.SetEnabled(InputNameIsFilled);
    }

    protected void Complete(IntroQuestId step) => IntroQuest.TryComplete(Lifetime, step).Detach("The intro quest did not hear of the publishing");

    private void OnValueChanged(string text)
    {
        publishButton.SetEnabled(InputNameIsFilled);
        ShowLength();
        TitleTyped?.Invoke(inputField.GetEnteredTextTrimmed());
        Complete(IntroQuestId.intro_quest_2022_dressup_1_LooksUgcNameText);
    }

    private void ShowLength() => GetComponentByName<TextUI>("Letters")!.SetText($"{inputField.InputField.Text.Length}/{inputField.CharacterLimit}");

    private void Publish()
    {
        if (InputNameIsFilled && !isChecking)
            PublishUnlessRejected().Detach("A title could not be checked");
    }

    /// <summary>Checks the title before it is sent. The store would refuse a title with forbidden words, so the player is told here.</summary>
    private async Task PublishUnlessRejected()
    {
        isChecking = true;
        try
        {
            if (await PreCheckTextHandler.TestForFiltering(inputField, Lifetime))
                return;
        }
        finally
        {
            isChecking = false;
        }

        OnPublishPressed?.Invoke(inputField.GetEnteredTextTrimmed(), GetPrivacy());
        Complete(IntroQuestId.intro_quest_2022_dressup_1_LooksUgcSaveButton);
    }
}
