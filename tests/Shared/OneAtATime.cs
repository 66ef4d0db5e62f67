// The running program is reached through one ambient runtime, so the tests of an assembly take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
