/*
 * Finds the elements of a loaded name form by their ids and switches them between two states: a
 * name that is fine and one that is refused. NamePanelController attaches the click handlers,
 * decides on the error and calls Show with it. Show then picks the message above the field, the
 * box below it, and whether the field or the button in its place is visible.
 */
using Zephra.UI;

namespace Zephra.Account;

/// <summary>The elements that all name panels share. They also show why a name is not accepted.</summary>
internal sealed class NameForm(UILoadable form)
{
    public const string ResourceId = "name_form";

    private const string Help = "1bf55f95-5859-445c-b658-efd96d5b92f7";
    private const string Error = "70686500-4829-4aee-b6b9-32b40994c8da";
    private const string Rules = "91a717b4-5516-4aa1-909c-5359da65c8d1";
    private const string SuggestionsImage = "60825613-f6ba-4165-aa53-9730263ffa89";
    private const string NotAllowed = "99613f34-a0d5-410f-a6fe-1018104f8d10";
    private const string Characters = "db4f9568-b264-4446-b5ee-78a507a81d1f";
    private const string NameField = "0ee151e3-f729-452e-a278-144c644ad819";
    private const string RefusedNameButton = "a2f51b57-8955-4b7e-b200-406017877338";
    private const string InventANameButton = "dfcc74bc-0243-4707-b5a7-90e6ed3dc88e";
    private const string OtherNamesButton = "083b889f-2793-4e98-89d6-ccb5bd3b1490";
    private const string BackButton = "54a8cb31-912c-4c9d-9bc9-39fb91e6b5b8";
    private const string ConfirmButton = "1cdefb1c-1319-4454-aa85-806c27220cf9";
    private const string FirstSuggestion = "8aeb09a9-0cc8-4532-a674-e09c347cc790";
    private const string SecondSuggestion = "2700e4e8-052b-462f-8c14-7274ddfe6628";
    private const string ThirdSuggestion = "d8b1709e-c03c-4176-8c15-d869ff9b4284";

    /// <summary>
    /// NoError has no text, as Show looks here only for real errors. A new ErrorKey needs an entry,
    /// or Show throws a KeyNotFoundException.
    /// </summary>
    private static readonly Dictionary<ErrorKey, string> ErrorStrings = new()
    {
        [ErrorKey.UsernameTaken] = "ZEP_REGISTRATION_USERNAME_IN_USE",
        [ErrorKey.UsernameNotAllowed] = "ZEP_USERNAME_NOT_ALLOWED",
        [ErrorKey.SpaceAtBeginningOrEnd] = "ZEP_SPACE_NOT_ALLOWED",
        [ErrorKey.IllegalCharacter] = "ZEP_CHARACTER_NOT_ALLOWED",
        [ErrorKey.ConsecutiveSpaces] = "ZEP_USERNAME_RULE_NOT2SPACES",
        [ErrorKey.TooManyDigits] = "ZEP_USERNAME_RULE_ONLY4DIGITS",
        [ErrorKey.UsernameTooLong] = "ZEP_USERNAME_RULE_TOO_LONG",
        [ErrorKey.UsernameTooShort] = "ZEP_USERNAME_TOO_SHORT",
        [ErrorKey.TooManyWords] = "ZEP_USERNAME_RULE_ONLY3WORDS",
    };

    /// <summary>
    /// The parts are looked up while the object is constructed, so the form must already be loaded
    /// by then.
    /// </summary>
    private readonly TextUI helpText = form.Part<TextUI>(Help);
    private readonly TextUI errorText = form.Part<TextUI>(Error);

    /// <summary>
    /// Not every error has a box. The NoError entry must stay, because Show falls back to it.
    /// </summary>
    private readonly Dictionary<ErrorKey, ImageUI> infoContainers = new()
    {
        [ErrorKey.NoError] = form.Part<ImageUI>(Rules),
        [ErrorKey.UsernameTaken] = form.Part<ImageUI>(SuggestionsImage),
        [ErrorKey.UsernameNotAllowed] = form.Part<ImageUI>(NotAllowed),
        [ErrorKey.IllegalCharacter] = form.Part<ImageUI>(Characters),
        [ErrorKey.TooManyWords] = form.Part<ImageUI>("name-words"),
    };

    public InputFieldUI Field { get; } = form.Part<InputFieldUI>(NameField);

    /// <summary>Shown in place of the input field while its text is not accepted.</summary>
    public ButtonUI Problem { get; } = form.Part<ButtonUI>(RefusedNameButton);

    public ButtonUI Dice { get; } = form.Part<ButtonUI>(InventANameButton);

    public ButtonUI Reload { get; } = form.Part<ButtonUI>(OtherNamesButton);

    public ButtonUI Back { get; } = form.Part<ButtonUI>(BackButton);

    public ButtonUI Forward { get; } = form.Part<ButtonUI>(ConfirmButton);

    /// <summary>
    /// The number of toggles also decides how many names NamePanelController fetches, so both
    /// change together.
    /// </summary>
    public IReadOnlyList<ToggleUI> Suggestions { get; } =
    [
        form.Part<ToggleUI>(FirstSuggestion),
        form.Part<ToggleUI>(SecondSuggestion),
        form.Part<ToggleUI>(ThirdSuggestion),
    ];

    /// <param name="error">Chooses the text above the field.</param>
    /// <param name="info">Chooses the box below the field. Errors without a box of their own use the one for <see cref="ErrorKey.NoError"/>.</param>
    /// <param name="username">The name that was checked.</param>
    public void Show(ErrorKey error, ErrorKey info, string username)
    {
        // Only the error decides this, not the info. A taken name without suggestions comes with
        // the info NoError, yet still shows its error text and keeps the player from going on.
        var isFine = error == ErrorKey.NoError;
        helpText.SceneObject.SetActive(isFine);
        errorText.SceneObject.SetActive(!isFine);
        if (!isFine)
            errorText.SetLocalizeKey(ErrorStrings[error]);

        // TooManyDigits, for example, has no entry, so the box with the rules appears below its
        // error text.
        var box = infoContainers.GetValueOrDefault(info) ?? infoContainers[ErrorKey.NoError];
        // Visits every box, so that the one from the previous call is hidden and exactly one
        // remains.
        foreach (var container in infoContainers.Values)
            container.SceneObject.SetActive(container == box);

        // The field and the button swap places. A click on the button brings the field back
        // through NamePanelController.RestoreField.
        Field.SceneObject.SetActive(isFine);
        Problem.SceneObject.SetActive(!isFine);
        // The button shows the refused name, since the field that holds it is hidden.
        Problem.SetText(username);
        // An empty name can be free of errors, as when the panel opens without an earlier name,
        // but it can't be submitted.
        Forward.SetEnabled(isFine && username.Length > 0);
    }
}
