using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>Who has accepted the terms. The database contains these numbers, so they must not change.</summary>
internal enum TermsAcceptance
{
    Nobody = 0,
    Player = 1,
    Parent = 2,
}

/// <summary>The legal answers that a player has given so far, and the step that is still missing for a full account.</summary>
internal sealed record LegalState(int? YearOfBirth, int? MonthOfBirth, string? ParentEmail, TermsAcceptance AcceptedBy, LegalPolicy Policy, DateTimeOffset Now)
{
    private const string ByParent = "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED_BY_PARENT";

    public bool IsOverage => YearOfBirth is { } year && Now.Year - year is var age
        && (age > Policy.MinimumAge || age == Policy.MinimumAge && MonthOfBirth < Now.Month);

    public string NextStep => this switch
    {
        { YearOfBirth: null } => "REQUIRES_YEAR_OF_BIRTH",
        { AcceptedBy: TermsAcceptance.Player } or { AcceptedBy: TermsAcceptance.Parent, IsOverage: false } => "COMPLETED",
        { AcceptedBy: TermsAcceptance.Parent } => "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED_NOW_OF_AGE",
        { IsOverage: true } => "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED",
        { MonthOfBirth: null } => "REQUIRES_MONTH_OF_BIRTH",
        { ParentEmail: null } => "REQUIRES_PARENTAL_EMAIL",
        _ => ByParent,
    };

    /// <summary>Whether a parent still has to agree. Until then the player cannot use the account.</summary>
    public bool IsWaitingForParent => NextStep == ByParent;

    /// <summary>
    /// The address of the parent who has agreed. It stays valid when the player comes of age, because there may be no other way back into the account.
    /// </summary>
    public string? ParentWhoAgreed => AcceptedBy == TermsAcceptance.Nobody ? null : ParentEmail;

    public bool IsCompleted => NextStep == "COMPLETED";

    public static bool IsRegistered(Transaction db, Login login, DateTimeOffset now) => !login.IsGuest && Of(db, login, now).IsCompleted;

    public static LegalState Of(Transaction db, Login login, DateTimeOffset now)
    {
        var policy = LegalPolicy.Of(login.Region);
        return db.First(
            $"select year_of_birth, month_of_birth, parent_email, accepted_terms from legal_answers where login_id = {login.Id}",
            row => new LegalState(
                row.IsDBNull(0) ? null : row.GetInt32(0), row.IsDBNull(1) ? null : row.GetInt32(1), row.TextOrNull(2), (TermsAcceptance)row.GetInt32(3), policy, now))
            ?? new LegalState(null, null, null, TermsAcceptance.Nobody, policy, now);
    }

    public void Save(Transaction db, string loginId) =>
        db.Execute($"insert or replace into legal_answers values ({loginId}, {YearOfBirth}, {MonthOfBirth}, {ParentEmail}, {(int)AcceptedBy})");
}
