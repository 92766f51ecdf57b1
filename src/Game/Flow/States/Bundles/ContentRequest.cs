namespace Game.Flow.States.Bundles;

/// <summary>An answer on its way; look once a frame whether it is there.</summary>
public sealed class ContentRequest<T>
{
    readonly Func<ContentRequest<T>, float>? turn;
    T? result;

    /// <summary>Its maker ends it with <see cref="Complete"/> or <see cref="Fail"/>.</summary>
    public ContentRequest() { }
    /// <summary>The same, but the progress is measured whenever it is read.</summary>
    public ContentRequest(Func<ContentRequest<T>, float> turn) => this.turn = turn;

    public float Progress { get; set; }
    /// <summary>Why there will be no result.</summary>
    public string? Error { get; private set; }

    public bool Done
    {
        get
        {
            if (!field && turn is not null)
            {
                var progress = turn(this);
                if (!field) Progress = progress;
            }
            return field;
        }
        private set;
    }

    public T Result => Done && Error is null ? result! : throw new InvalidOperationException(Error ?? "Still on its way");

    public ContentRequest<T> Complete(T value)
    {
        (result, Progress, Done) = (value, 1, true);
        return this;
    }

    public ContentRequest<T> Fail(string error)
    {
        (Error, Done) = (error, true);
        return this;
    }
}
