namespace LocalBackend.Net;

/// <summary>What nobody may do without end, since it costs others something. <see cref="Allowances"/> says how often.</summary>
internal enum Deed
{
    MakeAccount,
    SignIn,
    SendMail,
    OpenMail,
    SaveCreation,
    AskForFriendship,
    Invite,
    SendMessage,
    Comment,
}
