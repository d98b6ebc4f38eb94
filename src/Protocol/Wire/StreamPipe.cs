using System.IO.Pipelines;

namespace Protocol.Wire;

/// <summary>Both directions of a stream, which is disposed when they are completed.</summary>
internal sealed class StreamPipe(Stream stream) : IDuplexPipe
{
    public PipeReader Input { get; } = PipeReader.Create(stream);

    public PipeWriter Output { get; } = PipeWriter.Create(stream);
}
