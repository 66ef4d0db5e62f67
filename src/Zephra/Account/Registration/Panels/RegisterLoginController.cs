using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks a guest for a password, which makes him a registered player.</summary>
public sealed class RegisterLoginController : RegistrationPanel
{
    private const string NextButton = "fdfa4575-7511-486e-ad13-07c8bf2ad306";
    private const string UserNameButton = "94f79d7c-837e-4326-8b5f-0a11801a9646";
    private const string ShowPassword = "89da32d8-dd35-4544-8805-052ed565c99f";
    private const string HintAbove = "54ab4f3b-d75c-462d-8a25-fbb860ab52de";
    private const string HintBelow = "5bd674e4-a79b-48f0-b0b5-3df5d8d08cef";
    private const string RulesAbove = "8395f80e-c880-411c-b346-3cf07323c854";
    private const string RulesBelow = "eec157e9-0390-4ebb-9bb8-7e45368fd2c2";
    private const string NoMatchAbove = "5f1389e1-0028-42f5-a41e-2a6dacc0de20";
    private const string NoMatchBelow = "4d917895-1fc9-49a4-bba7-4bffafa35f1e";
    private const string LoadableId = "2a74fd30-2fe5-44ca-9240-091c5536c29d";
    private const string PasswordField = "5c7f1ecb-f706-4be5-8f60-14a8ca43be28";
    private const string RefusedPasswordField = "0023fc40-84cf-4759-8fb0-5dc779a91961";
    private const string RepeatField = "4a9d3286-1ed5-4de5-b3e7-3721a3c52676";
    private const string RefusedRepeatField = "79047d9b-3521-4cfb-bd3d-35f42c3e1141";

    /// <summary>For each verdict, the ids of the texts above and below the fields.</summary>
    private static readonly Dictionary<Verdict, string[]> Texts = new()
    {
        [Verdict.None] = [HintAbove, HintBelow],
        [Verdict.RulesRefused] = [RulesAbove, RulesBelow],
        [Verdict.NoMatch] = [NoMatchAbove, NoMatchBelow],
    };

    private TwoLooks password = null!;
    private TwoLooks repeat = null!;

    /// <summary>The refused field to which the program itself is giving the focus; it must not react as if the player had clicked it.</summary>
    private InputFieldUI? awaited;

    private enum Verdict
    {
        None,
        RulesRefused,
        NoMatch,
    }

    public static RegisterLoginController Open() => Open<RegisterLoginController>(LoadableId, "register_profile");

    protected override void SetupComponents()
    {
        base.SetupComponents();
        State.ProfileName ??= DataModels.Get<UserSession>().Profile?.Name;
        this.OnClick(UserNameButton, () => Answer(new RegistrationEvent(RegistrationEventType.OPEN_CHANGE_USERNAME)))?.SetText(State.ProfileName);
        if (PlayPlace.Current.Host is { } host)
        {
            foreach (var rules in (string[])[HintBelow, RulesBelow])
                Part<TextUI>(rules).SetLocalizeKey("ZEP_PASSWORD_HINT_RULES{0}", [host]);
        }

        this.OnClick(NextButton, Next);
        this.OnClick("close", GiveUp);

        password = SetupField(PasswordField, RefusedPasswordField);
        repeat = SetupField(RepeatField, RefusedRepeatField);
        password.Normal.OnSubmit += repeat.Normal.SetFocus;
        password.Error.OnSubmit += repeat.Error.SetFocus;
        repeat.Normal.OnSubmit += Next;
        repeat.Error.OnSubmit += Next;
        GetComponentById<ToggleUI>(ShowPassword)?.Toggle.Changed.Add(ShowPasswords);
        ShowPasswords(false);
        Show(Verdict.None);
        password.Normal.SetFocus();
    }

    private TwoLooks SetupField(string normalId, string errorId)
    {
        var (normal, error) = (Part<InputFieldUI>(normalId), Part<InputFieldUI>(errorId));

        // The default tint of a selected field would turn the red into a grey that looks disabled.
        error.InputField.Colors = error.InputField.Colors with { Selected = Color.White };
        normal.InputField.Changed.Add(error.SetTextWithoutNotify);
        error.InputField.Changed.Add(normal.SetTextWithoutNotify);
        error.InputField.Selected.Add(_ =>
        {
            // A hidden text cannot be corrected, and new characters would be appended to it, so it is cleared.
            if (normal.InputField.HidesText)
                Forget(normal);
            var isAwaited = awaited == error;
            awaited = null;
            if (isAwaited)
                return;

            Show(Verdict.None);
            normal.SetFocus();
        });
        return new TwoLooks(normal, error);
    }

    /// <summary>Clears the repetition, and the password too if that was the refused field.</summary>
    private void Forget(InputFieldUI refused)
    {
        if (refused == password.Normal)
            password.Normal.Clear();
        repeat.Normal.Clear();
    }

    /// <summary>Shows why a field was refused and focuses it; the reason stays visible while the player types.</summary>
    private void Refuse(TwoLooks field, Verdict verdict)
    {
        Show(verdict);
        awaited = field.Error;
        awaited.SetFocus();
    }

    private void ShowPasswords(bool isVisible)
    {
        foreach (var look in (InputFieldUI[])[password.Normal, password.Error, repeat.Normal, repeat.Error])
            look.InputField.SetPasswordContentType(isVisible);
    }

    private void Show(Verdict verdict)
    {
        foreach (var (normal, error) in (TwoLooks[])[password, repeat])
        {
            normal.SceneObject.SetActive(verdict == Verdict.None);
            error.SceneObject.SetActive(verdict != Verdict.None);
        }

        foreach (var (about, ids) in Texts)
        {
            foreach (var id in ids)
                GetComponentById<TextUI>(id)?.SceneObject.SetActive(about == verdict);
        }
    }

    private void Next()
    {
        var typed = password.Normal.GetEnteredText();
        if (PasswordRules.FindFlaw(typed, State.ProfileName) is { } flaw)
        {
            GetComponentById<TextUI>(RulesAbove)?.SetLocalizeKey(flaw);
            Refuse(password, Verdict.RulesRefused);
        }
        else if (repeat.Normal.GetEnteredText() != typed)
            Refuse(repeat, Verdict.NoMatch);
        else
            Answer(new RegistrationEvent(RegistrationEventType.REGISTRATION_DATA_VERIFIED, new RegistrationData { Username = State.ProfileName, Password = typed }));
    }

    private sealed record TwoLooks(InputFieldUI Normal, InputFieldUI Error);
}
