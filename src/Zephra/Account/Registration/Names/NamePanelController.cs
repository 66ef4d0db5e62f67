/*
 * Runs the name form from typing to acceptance, and leaves to subclasses what happens with an
 * accepted name. While the player types, CheckLive applies the rules and keeps the last good text
 * in currentUsername. Forward submits that text: Submit repeats the rules more strictly, asks the
 * backend whether the name is allowed and free, stores it in RegistrationState and calls
 * OnUsernameValidationDone. Refusals go through SetErrorState, which may also fill the
 * suggestions. Dice and suggestions enter their names by the same path as typing.
 */
using System.Text.RegularExpressions;
using Zephra.Assets;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Lets a player choose a name, checks that it follows the rules and is not taken, and suggests others.</summary>
public abstract partial class NamePanelController : UILoadable
{
    private const string FormId = "name-form";
    private const string CultureKey = "CULTURE";

    private NameForm form = null!;
    private UsernameValidator usernameValidator = null!;
    /// <summary>
    /// Replaced by each successful availability answer and topped up by FillSuggestions.
    /// </summary>
    private NameSuggestionList nameSuggestions = [];
    /// <summary>
    /// Blocks a second submission while the first waits for the backend.
    /// </summary>
    private bool isSubmitting;

    /// <summary>The last text that kept the rules; the field may hold another one by now.</summary>
    private string currentUsername = "";

    public event Action? OnBackClicked;

    /// <summary>Decides which letters are allowed, and in which country the name must be unique.</summary>
    protected string Culture => Parameters.GetString(CultureKey) ?? CurrentCountryModel.OrDefault.Culture;

    /// <summary>
    /// A null culture is allowed; the Culture property then falls back to the current country.
    /// </summary>
    protected static Dictionary<string, object?> WithCulture(string? culture) => new() { [CultureKey] = culture };

    protected abstract void OnUsernameValidationDone(string username);

    protected virtual void BackClicked() => Receivers.Tell(OnBackClicked, static receiver => receiver());

    protected override void OnAwake()
    {
        base.OnAwake();
        RegisterDependency<TextAsset>(NameForm.ResourceId);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // The form is loaded separately, so its elements can be looked up only in this callback.
        GetComponentById<UILoadable>(FormId)?.Loaded += loaded => InitializeElements(new NameForm(loaded));
    }

    private void InitializeElements(NameForm elements)
    {
        form = elements;
        currentUsername = RegistrationState.Instance.ProfileName ?? "";
        // The validator keeps the culture that applies now, while the backend requests read
        // Culture anew each time.
        usernameValidator = new UsernameValidator(Culture);

        // The text is set before CheckLive is attached; the call at the end of this method shows
        // the first state.
        form.Field.SetText(currentUsername);
        form.Field.InputField.Changed.Add(CheckLive);
        form.Field.OnSubmit += Forward;
        form.Forward.Clicked += Forward;
        form.Back.Clicked += BackClicked;
        form.Problem.Clicked += RestoreField;
        form.Dice.Clicked += () => RollDice().Detach("No name could be suggested");
        form.Reload.Clicked += ShowSuggestions;
        foreach (var suggestion in form.Suggestions)
            suggestion.Toggle.Changed.Add(isOn => Choose(suggestion, isOn));
        SetErrorState(ErrorKey.NoError, currentUsername);
    }

    private void SetErrorState(ErrorKey error, string username)
    {
        // A taken name without enough suggestions shows the rules instead of an empty suggestion
        // box. The error text still says that the name is in use.
        var info = error == ErrorKey.UsernameTaken && !nameSuggestions.HasSuggestions(form.Suggestions.Count) ? ErrorKey.NoError : error;
        form.Show(error, info, username);
        if (info == ErrorKey.UsernameTaken)
            ShowSuggestions();
    }

    /// <summary>
    /// Validator errors without a case of their own count as an illegal character. Taken, not
    /// allowed and outer spaces are never found here, but in IsFree and KeepsRules.
    /// </summary>
    private ErrorKey Validate(string text, bool allowShortName) => usernameValidator.Validate(text, allowShortName) switch
    {
        { IsValid: true } => ErrorKey.NoError,
        { Error: UsernameValidator.ErrorTooManyWords } => ErrorKey.TooManyWords,
        { Error: UsernameValidator.ErrorConsecutiveSpace } => ErrorKey.ConsecutiveSpaces,
        { Error: UsernameValidator.ErrorTooManyDigits } => ErrorKey.TooManyDigits,
        { Error: UsernameValidator.ErrorTooLong } => ErrorKey.UsernameTooLong,
        { Error: UsernameValidator.ErrorTooShort } => ErrorKey.UsernameTooShort,
        _ => ErrorKey.IllegalCharacter,
    };

    /// <summary>Several spaces between two words count as one. A player who has typed a second one is not interrupted.</summary>
    private void CheckLive(string text)
    {
        // "Ann   Lee" is checked and kept as "Ann Lee", while the field itself still shows what
        // was typed.
        var name = Spaces().Replace(text, " ");
        // A name that is still being typed may be too short; KeepsRules refuses it on submission.
        var error = Validate(name, allowShortName: true);
        // A refused text does not replace the last good one, so RestoreField has something to
        // return to.
        if (error == ErrorKey.NoError)
            currentUsername = name;
        SetErrorState(error, name);
    }

    private void Enter(string text)
    {
        // Sets the text silently, because CheckLive is called directly on the next line and would
        // otherwise run twice.
        form.Field.SetTextWithoutNotify(text);
        CheckLive(text);
    }

    private void RestoreField()
    {
        Enter(currentUsername);
        form.Field.SetFocus();
    }

    private void Forward()
    {
        if (isSubmitting || currentUsername.Length == 0)
            return;

        // Submit runs up to its first await before it returns, so isSubmitting is already set when
        // another click arrives.
        var submission = Submit(currentUsername);
        App.Lifecycle.FinishBeforeQuit(submission);
        submission.Detach("The name could not be checked");
    }

    /// <summary>Checks a name and submits exactly that name, even if the player has typed another one meanwhile.</summary>
    private async Task Submit(string username)
    {
        isSubmitting = true;
        try
        {
            // The rules are checked first, so a name that breaks them costs no request.
            if (!KeepsRules(username) || !await IsFree(username))
                return;

            RegistrationState.Instance.ProfileName = username;
            OnUsernameValidationDone(username);
        }
        finally
        {
            // Also runs after a refusal or an exception; otherwise the player could not try again.
            isSubmitting = false;
        }
    }

    private bool KeepsRules(string username)
    {
        var error = Validate(username, allowShortName: false);
        // " Ann" is refused, but currentUsername becomes "Ann", so a click on the refused name
        // offers the trimmed one.
        if (error == ErrorKey.NoError && username.Trim() != username)
            (error, currentUsername) = (ErrorKey.SpaceAtBeginningOrEnd, username.Trim());
        SetErrorState(error, username);
        return error == ErrorKey.NoError;
    }

    private async Task<bool> IsFree(string username)
    {
        // Only a signed-in player may keep his name: otherwise the session can still hold the profile of the previous player.
        var session = DataModels.Get<UserSession>();
        // A name that only counts as the same as the player's own still goes to the backend. It
        // may then be unavailable, since he holds it himself, but it must be allowed.
        var isOwn = session.IsLoggedIn() && LoginBase.IsSameName(username, session.Profile?.Name);
        if (isOwn && username == session.Profile?.Name)
            return true;
        if (Controllers.Get<LoginController>().MayHaveMade(username, Culture))
            return true;

        var answer = await Services.ProfileService.GetProfileNameAvailability(username, Culture).TrySend(Lifetime);
        // The panel may have closed during the request, and its elements must not be touched then.
        if (!IsLoaded())
            return false;

        // No usable answer says nothing about the name, so a popup appears and the form keeps its
        // state.
        if (answer is not { Success: true })
        {
            RegistrationEventHandler.ShowFailurePopup();
            return false;
        }

        // Must be set before SetErrorState, which reads the list to choose between suggestions and
        // rules.
        nameSuggestions = answer.NameSuggestions ?? [];
        if (!answer.IsAllowed)
        {
            SetErrorState(ErrorKey.UsernameNotAllowed, username);
            // A forbidden name is not offered again: RestoreField opens an empty field, and
            // Forward does nothing until a new name is entered. A taken name is kept instead, so
            // it can be edited.
            currentUsername = "";
        }
        else if (!answer.IsAvailable && !isOwn)
        {
            SetErrorState(ErrorKey.UsernameTaken, username);
        }

        return answer.IsAllowed && (answer.IsAvailable || isOwn);
    }

    private void ShowSuggestions() => FillSuggestions().Detach("No names could be suggested");

    private async Task FillSuggestions()
    {
        // With three toggles and one name left, two are fetched; with three or more names, none.
        var missing = Math.Max(0, form.Suggestions.Count - nameSuggestions.Count);
        // The requests run side by side, and the toggles change only after all have answered.
        var fetched = await Task.WhenAll(Enumerable.Range(0, missing).Select(_ => FetchSuggestion()));
        nameSuggestions.AddRange(fetched);
        foreach (var suggestion in form.Suggestions)
        {
            // The names change, so an earlier choice no longer holds. Choose ignores a toggle that
            // is switched off.
            suggestion.Toggle.IsOn = false;
            suggestion.Label.SetText(nameSuggestions.GetNextName());
        }
    }

    private void Choose(ToggleUI chosen, bool isOn)
    {
        if (!isOn)
            return;

        // At most one suggestion stays on. Switching the others off can call this method again,
        // which then returns at once.
        foreach (var other in form.Suggestions.Where(suggestion => suggestion != chosen))
            other.Toggle.IsOn = false;
        // If the name keeps the rules, this also clears the error, so the suggestion box gives way
        // to the rules.
        Enter(chosen.Label.GetValue() ?? "");
    }

    /// <summary>Enters a suggested name, unless the player has typed another one before it arrives.</summary>
    private async Task RollDice()
    {
        // Remembered before the request, to notice whether the player types while it runs.
        var before = form.Field.GetEnteredText();
        if (await FetchSuggestion() is { Length: > 0 } name && form.Field.GetEnteredText() == before)
            Enter(name);
    }

    /// <summary>Fetches a suggested name; empty if the backend has none.</summary>
    private async Task<string> FetchSuggestion()
    {
        var suggestion = await Services.ProfileService.GetNameSuggestionRequest(Culture).TrySend(Lifetime);
        // Throws once the panel has gone, so that callers stop before they touch its elements.
        return IsLoaded() ? suggestion?.GetUserNameSuggestion() ?? "" : throw new OperationCanceledException();
    }

    [GeneratedRegex(" +")]
    private static partial Regex Spaces();
}
