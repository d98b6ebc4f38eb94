namespace Assets.Sounds;

/// <summary>A small furnished room: eight paths between its walls, each swallowing some treble on the way.</summary>
public sealed class Room
{
    private static readonly int[] Paths = [613, 757, 887, 1021, 1151, 1303, 1447, 1607];
    private static readonly int[] Corners = [113, 163, 241, 337];

    private readonly float[][] _paths = Array.ConvertAll(Paths, length => new float[length]);
    private readonly float[][] _corners = Array.ConvertAll(Corners, length => new float[length]);
    private readonly float[] _returns = new float[Paths.Length];
    private readonly float[] _soft = new float[Paths.Length];
    private readonly int[] _at = new int[Paths.Length];
    private readonly int[] _cornersAt = new int[Corners.Length];
    private readonly float[] _keep;

    /// <param name="echo">Seconds until a clap is 60 decibels softer.</param>
    public Room(double echo) =>
        _keep = Array.ConvertAll(Paths, length => (float)Math.Pow(10, -3.0 * length / Studio.Rate / echo));

    /// <summary>Adds the room's answer to what sounds in it.</summary>
    public void Fill(float[] left, float[] right, float amount)
    {
        for (var i = 0; i < left.Length; i++)
        {
            var (toLeft, toRight) = Answer((left[i] + right[i]) * 0.5f);
            left[i] += toLeft * amount;
            right[i] += toRight * amount;
        }
    }

    private (float Left, float Right) Answer(float input)
    {
        input = Scatter(input);
        var sum = 0f;
        for (var i = 0; i < _paths.Length; i++)
        {
            _soft[i] += 0.55f * (_paths[i][_at[i]] - _soft[i]);
            _returns[i] = _soft[i] * _keep[i];
            sum += _returns[i];
        }

        // What arrives at one wall leaves for all the others.
        var shared = sum * 2 / _paths.Length;
        for (var i = 0; i < _paths.Length; i++)
        {
            _paths[i][_at[i]] = _returns[i] - shared + input;
            if (++_at[i] == _paths[i].Length)
                _at[i] = 0;
        }

        return (_returns[0] - _returns[2] + _returns[4] - _returns[6], _returns[1] - _returns[3] + _returns[5] - _returns[7]);
    }

    /// <summary>Breaks a click up into many, or it would come back as a row of clicks.</summary>
    private float Scatter(float input)
    {
        for (var i = 0; i < _corners.Length; i++)
        {
            ref var held = ref _corners[i][_cornersAt[i]];
            var passed = held - 0.6f * input;
            held = input + 0.6f * passed;
            input = passed;
            if (++_cornersAt[i] == _corners[i].Length)
                _cornersAt[i] = 0;
        }

        return input;
    }
}
