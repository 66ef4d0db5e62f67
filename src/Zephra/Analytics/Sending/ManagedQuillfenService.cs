using Polly;
using Polly.CircuitBreaker;

namespace Zephra.Analytics;

/// <summary>Queues events and sends them one by one through another service. If that fails too often, it pauses for a while.</summary>
public sealed class ManagedQuillfenService : IQuillfenService, IDisposable
{
    private const int QUEUE_CAPACITY = 20;
    private const int Refused = 0;

    private readonly IQuillfenService service;
    private readonly CancellationTokenSource lifetime = new();
    private readonly Queue<QuillfenBaseEvent> eventQueue = new(QUEUE_CAPACITY);
    private readonly ResiliencePipeline<int> pipeline;
    private Task runningTask = Task.CompletedTask;
    private bool isDisposed;

    public ManagedQuillfenService(IQuillfenService service)
    {
        this.service = service;
        pipeline = new ResiliencePipelineBuilder<int> { TimeProvider = new FrameTime() }
            .AddCircuitBreaker(new CircuitBreakerStrategyOptions<int>
            {
                FailureRatio = 0.5,
                MinimumThroughput = 3,
                SamplingDuration = TimeSpan.FromSeconds(60),
                BreakDuration = TimeSpan.FromSeconds(30),
                ShouldHandle = outcome => ValueTask.FromResult(outcome.Outcome.Exception is { } failure
                    ? failure is not (OperationCanceledException or ServiceException)
                    : outcome.Outcome.Result == Refused),
            })
            .Build();
    }

    /// <summary>
    /// Queues an event, or drops it if the queue is full. Waits until sending stops, and gives the number of events that have left
    /// the queue.
    /// </summary>
    public async Task<int> SendEvent(QuillfenBaseEvent quillfenEvent, CancellationToken ct = default)
    {
        if (eventQueue.Count < QUEUE_CAPACITY)
            eventQueue.Enqueue(quillfenEvent);

        var waiting = eventQueue.Count;
        if (runningTask.IsCompleted)
            runningTask = RunEventQueue(lifetime.Token);
        await runningTask;
        return waiting - eventQueue.Count;
    }

    public void Dispose()
    {
        if (isDisposed)
            return;

        isDisposed = true;
        lifetime.Cancel();
        lifetime.Dispose();
    }

    private async Task RunEventQueue(CancellationToken token)
    {
        var context = ResilienceContextPool.Shared.Get(continueOnCapturedContext: true, token);
        while (eventQueue.TryPeek(out var next) && await TrySend(next, context))
            eventQueue.Dequeue();
        ResilienceContextPool.Shared.Return(context);
    }

    /// <summary>Gives false if the event has to stay in the queue for another attempt.</summary>
    private async Task<bool> TrySend(QuillfenBaseEvent next, ResilienceContext context)
    {
        try
        {
            return await pipeline.ExecuteAsync(async sending => await service.SendEvent(next, sending.CancellationToken), context) != Refused;
        }
        catch (ServiceException e)
        {
            Report.Exception(e, $"Discarding broken quillfen event ({e.GetType()}): {e.Message}. EventName: {next.EventName}");
            return true;
        }
        catch (Exception e)
        {
            Report.Exception(e, $"Failed to send quillfen event ({e.GetType()}): {e.Message}. EventName: {next.EventName}");
            return false;
        }
    }

    private sealed class FrameTime : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => new(App.Clock.UtcNow, TimeSpan.Zero);
    }
}
