namespace LocalBackend.Core;

/// <summary>
/// A queue in which nobody pushes others back by sending much. First comes the network address that has taken the least time of late; behind one address,
/// people take turns. Who waits occupies no thread.
/// </summary>
/// <param name="places">Number of turns that run at once.</param>
/// <param name="pause">How long somebody waits after each turn once he has taken much time. It is short, because on a busy machine everything takes long.</param>
/// <param name="time">The clock; null for that of the system.</param>
internal sealed class Turns(int places, TimeSpan pause = default, TimeProvider? time = null)
{
    private const int FewestRemembered = 1_000;

    /// <summary>Seconds that count as much. The start of a game needs some.</summary>
    private const double Much = 3;

    private readonly Lock gate = new();
    private readonly TimeProvider time = time ?? TimeProvider.System;
    private readonly ForgetfulDictionary<string, Address> addresses = new(FewestRemembered, address => !address.Time.Counts);

    /// <summary>People who can have the next turn.</summary>
    private readonly HashSet<Person> waiting = [];
    private int freePlaces = places;
    private long turnsBegun;

    /// <summary>Waits for a turn, which lasts until it is disposed.</summary>
    /// <param name="address">The sender's network address. The backend's own work has none.</param>
    /// <param name="name">Tells people behind one address apart. It is empty for all who are not signed in: they share their turns, and make no pauses.</param>
    public Task<IDisposable> Take(string address = "", string name = "")
    {
        lock (gate)
        {
            var person = Find(address, name);
            var turn = new TaskCompletionSource<IDisposable>(TaskCreationOptions.RunContinuationsAsynchronously);
            person.Turns.Enqueue(turn);
            LineUp(person);
            return turn.Task;
        }
    }

    private Person Find(string address, string name)
    {
        var found = addresses.GetOrAdd(address, () => new Address(time));
        return found.People.GetOrAdd(name, () => new Person(found, makesPauses: name.Length > 0 && pause > TimeSpan.Zero, time));
    }

    private void LineUp(Person person)
    {
        if (person.Turns.Count > 0 && !person.IsPausing)
            waiting.Add(person);
        Serve();
    }

    private void Serve()
    {
        var now = time.GetTimestamp();
        while (freePlaces > 0 && waiting.Count > 0)
        {
            var next = waiting.Count == 1 ? waiting.First() : waiting.MinBy(person => (person.Address.Time.At(now), person.LastTurn))!;
            var turn = next.Turns.Dequeue();
            if (next.Turns.Count == 0)
                waiting.Remove(next);
            freePlaces--;
            next.LastTurn = ++turnsBegun;
            turn.SetResult(new Turn(this, next));
        }
    }

    private void End(Person person, double seconds)
    {
        lock (gate)
        {
            var now = time.GetTimestamp();
            freePlaces++;
            person.Address.Time.Add(seconds, now);
            person.Time.Add(seconds, now);
            if (person.MakesPauses && person.Time.At(now) > Much)
                _ = Pause(person);
            Serve();
        }
    }

    private async Task Pause(Person person)
    {
        person.IsPausing = true;
        waiting.Remove(person);
        await Task.Delay(pause, time);
        lock (gate)
        {
            person.IsPausing = false;
            LineUp(person);
        }
    }

    /// <summary>Time that somebody has taken. It counts less and less as it passes.</summary>
    private sealed class TimeTaken(TimeProvider time)
    {
        private const double SecondsRemembered = 30;

        private double seconds;
        private long last;

        public bool Counts => At(time.GetTimestamp()) >= 0.001;

        public double At(long now) => seconds == 0 ? 0 : seconds * Math.Exp(-time.GetElapsedTime(last, now).TotalSeconds / SecondsRemembered);

        public void Add(double more, long now) => (seconds, last) = (At(now) + more, now);
    }

    private sealed class Address(TimeProvider time)
    {
        public TimeTaken Time { get; } = new(time);

        public ForgetfulDictionary<string, Person> People { get; } = new(FewestRemembered, person => person is { Turns.Count: 0, IsPausing: false, Time.Counts: false });
    }

    private sealed class Person(Address address, bool makesPauses, TimeProvider time)
    {
        public Address Address => address;

        public bool MakesPauses => makesPauses;

        public TimeTaken Time { get; } = new(time);

        public Queue<TaskCompletionSource<IDisposable>> Turns { get; } = [];

        public long LastTurn { get; set; }

        public bool IsPausing { get; set; }
    }

    private sealed class Turn(Turns turns, Person person) : IDisposable
    {
        private readonly long start = turns.time.GetTimestamp();

        public void Dispose() => turns.End(person, turns.time.GetElapsedTime(start).TotalSeconds);
    }
}
