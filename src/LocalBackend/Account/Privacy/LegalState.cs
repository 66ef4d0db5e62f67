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
internal sealed record LegalState(int? YearOfBirth, int? MonthOfBirth, TermsAcceptance AcceptedBy, LegalPolicy Policy, DateTimeOffset Now)
{
    private const string WithoutParents = "REQUIRES_PARENTAL_EMAIL";
    private const string ByParent = "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED_BY_PARENT";

    /// <summary>For how long a child is not sent back to its parents after they have said no.</summary>
    private static readonly TimeSpan RespectForNo = TimeSpan.FromDays(28);

    /// <summary>The address of the parent who was asked and has not answered yet.</summary>
    public string? AskedParent { get; init; }

    /// <summary>The end of the last link with which the parents can answer.</summary>
    public DateTimeOffset? AskedUntil { get; init; }

    /// <summary>When a parent last said no.</summary>
    public DateTimeOffset? Refused { get; init; }

    /// <summary>
    /// The address of the parent who last agreed. It stays valid when the player comes of age, because there may be no other way back into the account.
    /// </summary>
    public string? ParentWhoAgreed { get; init; }

    /// <summary>Whether the consent has ended, so that others do not see what the child has shown.</summary>
    public bool IsWithdrawn { get; init; }

    public bool IsOverage => Now >= ComesOfAge;

    /// <summary>The end of the month in which the player reaches the age at which he decides for himself.</summary>
    public DateTimeOffset? ComesOfAge =>
        YearOfBirth is { } year ? new DateTimeOffset(year + Policy.MinimumAge, MonthOfBirth ?? 12, 1, 0, 0, 0, TimeSpan.Zero).AddMonths(1) : null;

    /// <summary>Whether the player's parents decide for him.</summary>
    public bool IsChild => YearOfBirth is not null && !IsOverage;

    public string NextStep => this switch
    {
        { YearOfBirth: null } => "REQUIRES_YEAR_OF_BIRTH",
        { AcceptedBy: TermsAcceptance.Player, IsOverage: true } or { AcceptedBy: TermsAcceptance.Parent, IsOverage: false } => "COMPLETED",
        { AcceptedBy: TermsAcceptance.Parent } => "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED_NOW_OF_AGE",
        { IsOverage: true } => "REQUIRES_TERMS_AND_CONDITIONS_ACCEPTED",
        { MonthOfBirth: null } when AcceptedBy == TermsAcceptance.Nobody || YearOfBirth + Policy.MinimumAge == Now.Year => "REQUIRES_MONTH_OF_BIRTH",
        { AskedParent: null } => WithoutParents,
        _ => AskedUntil > Now ? ByParent : WithoutParents,
    };

    /// <summary>Whether a parent still has to agree, asked or not.</summary>
    public bool NeedsParent => NextStep is ByParent or WithoutParents;

    /// <summary>Until when the parents can answer; null if they have no valid link.</summary>
    public DateTimeOffset? WaitsUntil => NextStep == ByParent ? AskedUntil : null;

    /// <summary>Until when a parent's no is respected; null if nobody has said no lately, or if the parents were asked again.</summary>
    public DateTimeOffset? RefusedUntil => NextStep == WithoutParents && Refused + RespectForNo is { } end && end > Now ? end : null;

    /// <summary>What the parents have said; null if they have not answered the last question yet.</summary>
    public bool? ParentsAnswer => AcceptedBy == TermsAcceptance.Parent ? true : Refused is not null && WaitsUntil is null ? false : null;

    /// <summary>
    /// Whether the player or a parent has accepted terms, which lets others write to him. That goes on while somebody who has come of age has not
    /// accepted the new ones, but not for a child that has accepted them alone, before its country's law changed.
    /// </summary>
    public bool IsAgreed => AcceptedBy == TermsAcceptance.Parent || (AcceptedBy == TermsAcceptance.Player && IsOverage);

    public bool IsCompleted => NextStep == "COMPLETED";

    public static bool IsRegistered(Transaction db, Login login, DateTimeOffset now) => !login.IsGuest && Of(db, login, now).IsCompleted;

    public static LegalState Of(Transaction db, Login login, DateTimeOffset now)
    {
        var policy = LegalPolicy.Of(login.Region);
        return db.First(
            $"""
            select year_of_birth, month_of_birth, accepted_terms, parent_email, parents_asked_until, parents_refused, parent_who_agreed, is_withdrawn
            from legal_answers where login_id = {login.Id}
            """,
            row => new LegalState(row.IsDBNull(0) ? null : row.GetInt32(0), row.IsDBNull(1) ? null : row.GetInt32(1), (TermsAcceptance)row.GetInt32(2), policy, now)
            {
                AskedParent = row.TextOrNull(3),
                AskedUntil = row.TimeOrNull(4),
                Refused = row.TimeOrNull(5),
                ParentWhoAgreed = row.TextOrNull(6),
                IsWithdrawn = row.GetBoolean(7),
            })
            ?? new LegalState(null, null, TermsAcceptance.Nobody, policy, now);
    }

    public void Save(Transaction db, string loginId) => db.Execute($"""
        insert or replace into legal_answers
            (login_id, year_of_birth, month_of_birth, accepted_terms, parent_email, parents_asked_until, parents_refused, parent_who_agreed, is_withdrawn)
        values ({loginId}, {YearOfBirth}, {MonthOfBirth}, {(int)AcceptedBy}, {AskedParent}, {AskedUntil}, {Refused}, {ParentWhoAgreed}, {IsWithdrawn})
        """);
}
